import { Coming } from '@/shell/Coming';

export default function Services() {
  return <Coming title="الخدمات" />;
}

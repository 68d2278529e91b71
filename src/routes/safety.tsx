import { Coming } from '@/shell/Coming';

export default function Safety() {
  return <Coming title="الأمان" />;
}

import { Coming } from '@/shell/Coming';

export default function Order() {
  return <Coming title="طلب شراء" />;
}

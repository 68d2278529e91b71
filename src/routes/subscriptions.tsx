import { Coming } from '@/shell/Coming';

export default function Subscriptions() {
  return <Coming title="الطلبات المتكررة" />;
}

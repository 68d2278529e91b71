import { Coming } from '@/shell/Coming';

export default function Orders() {
  return <Coming title="طلباتي" />;
}

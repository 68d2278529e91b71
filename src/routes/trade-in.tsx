import { Coming } from '@/shell/Coming';

export default function TradeIn() {
  return <Coming title="الاستبدال" />;
}

import { Coming } from '@/shell/Coming';

export default function Payments() {
  return <Coming title="المدفوعات" />;
}

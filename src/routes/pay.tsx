import { Coming } from '@/shell/Coming';

export default function PayScreen() {
  return <Coming title="الدفع" />;
}

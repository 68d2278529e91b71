import { Coming } from '@/shell/Coming';

export default function Support() {
  return <Coming title="الدعم" />;
}

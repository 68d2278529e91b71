import { Coming } from '@/shell/Coming';

export default function Activations() {
  return <Coming title="أكواد التفعيل" />;
}

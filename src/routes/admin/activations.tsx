import { Coming } from '@/shell/Coming';

export default function AdminActivations() {
  return <Coming title="أكواد التفعيل" />;
}

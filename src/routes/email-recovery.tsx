import { Coming } from '@/shell/Coming';

export default function EmailRecovery() {
  return <Coming title="استعادة الحساب بالبريد" />;
}

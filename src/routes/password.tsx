import { Coming } from '@/shell/Coming';

export default function Password() {
  return <Coming title="كلمة المرور" />;
}

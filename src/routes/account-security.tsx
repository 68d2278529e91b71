import { Coming } from '@/shell/Coming';

export default function AccountSecurity() {
  return <Coming title="أمان الحساب" />;
}

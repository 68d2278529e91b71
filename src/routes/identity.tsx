import { Coming } from '@/shell/Coming';

export default function IdentityScreen() {
  return <Coming title="توثيق الهوية" />;
}

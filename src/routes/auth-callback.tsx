import { Coming } from '@/shell/Coming';

export default function AuthCallback() {
  return <Coming title="تسجيل الدخول" />;
}

import { Coming } from '@/shell/Coming';

export default function TwoFactor() {
  return <Coming title="التحقق بخطوتين" />;
}

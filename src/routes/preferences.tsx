import { Coming } from '@/shell/Coming';

export default function Preferences() {
  return <Coming title="تفضيلات التطبيق" />;
}

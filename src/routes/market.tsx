import { Coming } from '@/shell/Coming';

export default function Market() {
  return <Coming title="مختبر السوق" />;
}

import { Coming } from '@/shell/Coming';

export default function Promote() {
  return <Coming title="ترويج الإعلان" />;
}

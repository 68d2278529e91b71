import { Coming } from '@/shell/Coming';

export default function Insights() {
  return <Coming title="أداء الإعلان" />;
}

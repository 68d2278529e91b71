import { Coming } from '@/shell/Coming';

export default function Journeys() {
  return <Coming title="رحلات الخدمات" />;
}

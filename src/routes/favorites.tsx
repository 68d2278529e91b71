import { Coming } from '@/shell/Coming';

export default function Favorites() {
  return <Coming title="المحفوظات" />;
}

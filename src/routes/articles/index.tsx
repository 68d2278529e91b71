import { Coming } from '@/shell/Coming';

export default function Articles() {
  return <Coming title="المقالات" />;
}

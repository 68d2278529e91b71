import { Coming } from '@/shell/Coming';

export default function Suggestions() {
  return <Coming title="الاقتراحات" />;
}

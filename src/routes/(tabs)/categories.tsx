import { Coming } from '@/shell/Coming';

export default function Categories() {
  return <Coming title="الفئات" />;
}

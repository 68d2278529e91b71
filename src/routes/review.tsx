import { Coming } from '@/shell/Coming';

export default function Review() {
  return <Coming title="تقييم" />;
}

import { Coming } from '@/shell/Coming';

export default function Stay() {
  return <Coming title="تقويم الحجز" />;
}

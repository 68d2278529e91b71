import { Coming } from '@/shell/Coming';

export default function Expert() {
  return <Coming title="ملفات القرار" />;
}

import { Coming } from '@/shell/Coming';

export default function Edit() {
  return <Coming title="تعديل الإعلان" />;
}

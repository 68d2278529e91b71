import { Coming } from '@/shell/Coming';

export default function AdminMore() {
  return <Coming title="المزيد" />;
}

import { Coming } from '@/shell/Coming';

export default function AdminTickets() {
  return <Coming title="تذاكر الدعم" />;
}

import { Coming } from '@/shell/Coming';

export default function AdminReports() {
  return <Coming title="البلاغات" />;
}

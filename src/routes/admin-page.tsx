import { Coming } from '@/shell/Coming';

export default function AdminAnyPage() {
  return <Coming title="الإدارة" />;
}

import { Coming } from '@/shell/Coming';

export default function AdminHome() {
  return <Coming title="الإدارة" />;
}

import { Coming } from '@/shell/Coming';

export default function AdminUsers() {
  return <Coming title="المستخدمون" />;
}

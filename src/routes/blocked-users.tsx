import { Coming } from '@/shell/Coming';

export default function BlockedUsers() {
  return <Coming title="المستخدمون المحظورون" />;
}

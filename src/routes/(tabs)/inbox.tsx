import { Coming } from '@/shell/Coming';

export default function Inbox() {
  return <Coming title="الرسائل" />;
}

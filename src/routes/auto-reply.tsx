import { Coming } from '@/shell/Coming';

export default function AutoReply() {
  return <Coming title="الرد التلقائي" />;
}

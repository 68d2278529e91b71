import { Coming } from '@/shell/Coming';

export default function Chat() {
  return <Coming title="المحادثة" />;
}

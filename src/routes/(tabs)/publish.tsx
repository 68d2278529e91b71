import { Coming } from '@/shell/Coming';

export default function Publish() {
  return <Coming title="أضف إعلانًا" />;
}

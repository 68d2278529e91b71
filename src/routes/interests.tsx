import { Coming } from '@/shell/Coming';

export default function Interests() {
  return <Coming title="اهتماماتك" />;
}

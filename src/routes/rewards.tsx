import { Coming } from '@/shell/Coming';

export default function Rewards() {
  return <Coming title="المكافآت" />;
}

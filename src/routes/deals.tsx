import { Coming } from '@/shell/Coming';

export default function Deals() {
  return <Coming title="العروض" />;
}

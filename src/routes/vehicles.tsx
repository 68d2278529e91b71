import { Coming } from '@/shell/Coming';

export default function Vehicles() {
  return <Coming title="المركبات" />;
}

import { Coming } from '@/shell/Coming';

export default function Addresses() {
  return <Coming title="عناويني" />;
}

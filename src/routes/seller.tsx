import { Coming } from '@/shell/Coming';

export default function Seller() {
  return <Coming title="البائع" />;
}

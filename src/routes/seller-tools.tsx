import { Coming } from '@/shell/Coming';

export default function SellerTools() {
  return <Coming title="أدوات البائع" />;
}

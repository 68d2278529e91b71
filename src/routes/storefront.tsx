import { Coming } from '@/shell/Coming';

export default function Storefront() {
  return <Coming title="المتجر" />;
}

import { Coming } from '@/shell/Coming';

export default function ProductPage() {
  return <Coming title="المنتج" />;
}

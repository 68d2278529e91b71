import { Coming } from '@/shell/Coming';

export default function Guide() {
  return <Coming title="دليل المنطقة" />;
}

import { Coming } from '@/shell/Coming';

export default function Stores() {
  return <Coming title="دليل المتاجر" />;
}

import { Coming } from '@/shell/Coming';

export default function Verification() {
  return <Coming title="توثيق الشركة" />;
}

import { Coming } from '@/shell/Coming';

export default function Employer() {
  return <Coming title="جهة التوظيف" />;
}

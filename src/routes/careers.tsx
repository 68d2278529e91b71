import { Coming } from '@/shell/Coming';

export default function Careers() {
  return <Coming title="الوظائف" />;
}

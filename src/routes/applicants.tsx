import { Coming } from '@/shell/Coming';

export default function Applicants() {
  return <Coming title="المتقدمون" />;
}

import { Coming } from '@/shell/Coming';

export default function Report() {
  return <Coming title="إبلاغ" />;
}

import { Coming } from '@/shell/Coming';

export default function Operations() {
  return <Coming title="العمليات" />;
}

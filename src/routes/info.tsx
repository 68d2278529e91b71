import { Coming } from '@/shell/Coming';

export default function Info() {
  return <Coming title="معلومات" />;
}

import { Coming } from '@/shell/Coming';

export default function Broker() {
  return <Coming title="الوسيط العقاري" />;
}

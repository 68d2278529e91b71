import { Coming } from '@/shell/Coming';

export default function RentalApplication() {
  return <Coming title="طلب استئجار" />;
}

import { Coming } from '@/shell/Coming';

export default function Escrow() {
  return <Coming title="الشراء المحمي" />;
}

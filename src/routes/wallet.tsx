import { Coming } from '@/shell/Coming';

export default function WalletScreen() {
  return <Coming title="المحفظة" />;
}

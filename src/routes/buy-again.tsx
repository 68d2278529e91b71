import { Coming } from '@/shell/Coming';

export default function BuyAgain() {
  return <Coming title="اشترِ مجددًا" />;
}

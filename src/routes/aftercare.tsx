import { Coming } from '@/shell/Coming';

export default function Aftercare() {
  return <Coming title="مستندات ما بعد الشراء" />;
}

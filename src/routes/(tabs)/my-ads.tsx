import { Coming } from '@/shell/Coming';

export default function MyAds() {
  return <Coming title="إعلاناتي" />;
}

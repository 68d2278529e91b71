import { Coming } from '@/shell/Coming';

export default function Commute() {
  return <Coming title="البحث بوقت الوصول" />;
}

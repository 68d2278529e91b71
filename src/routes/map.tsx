import { Coming } from '@/shell/Coming';

export default function MapSearch() {
  return <Coming title="البحث على الخريطة" />;
}

import { Coming } from '@/shell/Coming';

export default function PropertyTools() {
  return <Coming title="أدوات العقارات" />;
}

import { Coming } from '@/shell/Coming';

export default function AutoTools() {
  return <Coming title="أدوات السيارات" />;
}

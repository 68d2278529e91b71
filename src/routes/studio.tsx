import { Coming } from '@/shell/Coming';

export default function Studio() {
  return <Coming title="استوديو الأعمال" />;
}

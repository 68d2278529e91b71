import { Coming } from '@/shell/Coming';

export default function Integrations() {
  return <Coming title="ربط المخزون" />;
}

import { Coming } from '@/shell/Coming';

export default function MySpace() {
  return <Coming title="مساحتي" />;
}

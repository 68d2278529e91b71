import { Coming } from '@/shell/Coming';

export default function Specialists() {
  return <Coming title="مساحة المتخصصين" />;
}

import { Coming } from '@/shell/Coming';

export default function Workspace() {
  return <Coming title="مساحة العمل" />;
}

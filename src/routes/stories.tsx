import { Coming } from '@/shell/Coming';

export default function Stories() {
  return <Coming title="القصص المميزة" />;
}

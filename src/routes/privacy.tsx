import { Coming } from '@/shell/Coming';

export default function Privacy() {
  return <Coming title="الخصوصية" />;
}

import { Coming } from '@/shell/Coming';

export default function AdminSuggestions() {
  return <Coming title="الاقتراحات" />;
}

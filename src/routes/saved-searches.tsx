import { Coming } from '@/shell/Coming';

export default function SavedSearches() {
  return <Coming title="عمليات البحث المحفوظة" />;
}

import { Coming } from '@/shell/Coming';

export default function BrowseLocation() {
  return <Coming title="موقع التصفح" />;
}

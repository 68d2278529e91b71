import { Coming } from '@/shell/Coming';

export default function RecentlyViewed() {
  return <Coming title="شوهد مؤخرًا" />;
}

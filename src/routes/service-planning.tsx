import { Coming } from '@/shell/Coming';

export default function ServicePlanning() {
  return <Coming title="تخطيط الخدمات" />;
}

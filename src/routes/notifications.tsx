import { Coming } from '@/shell/Coming';

export default function Notifications() {
  return <Coming title="الإشعارات" />;
}

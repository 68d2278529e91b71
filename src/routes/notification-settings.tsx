import { Coming } from '@/shell/Coming';

export default function NotificationSettings() {
  return <Coming title="إعدادات الإشعارات" />;
}

/*
 * Frames the notification centre with a title and a button that leads to the notification
 * settings. The button belongs to the screen and stands outside AuthGate, so the gate controls the
 * centre alone.
 */
import { useRouter } from 'expo-router';
import Settings from 'lucide-react-native/icons/settings';

import { IconButton } from '@/kit/controls/IconButton';
import { AuthGate } from '@/kit/data/states';
import { Screen } from '@/kit/frames/Screen';

import { NotificationCentre } from './NotificationCentre';

export function NotificationsScreen() {
  const router = useRouter();
  return (
    <Screen
      title="الإشعارات"
      scroll={false}
      action={
        <IconButton
          of={Settings}
          label="إعدادات الإشعارات"
          onPress={() => router.push('/notification-settings')}
        />
      }
    >
      <AuthGate>
        <NotificationCentre />
      </AuthGate>
    </Screen>
  );
}

import { InOrder } from '@/kit/InOrder';
import { Screen } from '@/kit/Screen';
import { AuthGate } from '@/kit/states';

import { DeviceNotifications } from './DeviceNotifications';
import { QuietAndCap } from './QuietAndCap';
import { TypePrefs } from './TypePrefs';

/** What reaches a member, by which way, and when not. */
export function NotificationSettingsScreen() {
  return (
    <Screen title="تفضيلات الإشعارات">
      <AuthGate>
        <InOrder>
          <DeviceNotifications />
          <QuietAndCap />
          <TypePrefs />
        </InOrder>
      </AuthGate>
    </Screen>
  );
}

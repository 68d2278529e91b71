/*
 * Stacks the three settings cards in one member screen; each card reads its own data, so none
 * depends on another's result.
 */
import { RevealInOrder } from '@/kit/data/RevealInOrder';
import { MemberScreen } from '@/kit/frames/MemberScreen';

import { DeviceNotifications } from './DeviceNotifications';
import { QuietAndCap } from './QuietAndCap';
import { TypePrefs } from './TypePrefs';

export function NotificationSettingsScreen() {
  return (
    <MemberScreen title="تفضيلات الإشعارات">
      <RevealInOrder>
        <DeviceNotifications />
        <QuietAndCap />
        <TypePrefs />
      </RevealInOrder>
    </MemberScreen>
  );
}

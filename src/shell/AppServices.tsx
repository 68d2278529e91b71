/*
 * Runs the services that work beside the screens, and draws only the update popup. User, path and
 * onboarding state come from the session and the router, so a change in them renders this again
 * and reaches the hooks.
 */
import { usePathname } from 'expo-router';

import { useSession } from '@/core/SessionProvider';
import { updatesSupported } from '@/core/update';
import { useInboxNotifications } from '@/notifications/inbox';
import { usePushRegistration } from '@/notifications/pushRegistration';

import { UpdatePopup } from './UpdatePopup';
import { useStartLogoShown } from './useStartLogoShown';

/** Registers for push messages, announces new notifications and offers app updates. */
export function AppServices() {
  const { onboarded, user } = useSession();
  const pathname = usePathname();
  // Holds the popup back while the start logo is on show.
  const showsLogo = useStartLogoShown();
  usePushRegistration(user?.id);
  useInboxNotifications({ onboarded, userId: user?.id, pathname });
  return (
    <UpdatePopup
      enabled={updatesSupported()}
      suppressed={showsLogo}
      pathname={pathname}
      account={user?.id ?? null}
    />
  );
}

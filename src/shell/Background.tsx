/*
 * Runs the services that work beside the screens, and draws only the update popup. The session and
 * the router supply what the hooks need, so a new user or path reaches them with the next render.
 */
import { usePathname } from 'expo-router';

import { useSession } from '@/core/SessionProvider';
import { updatesSupported } from '@/core/update';
import { useInboxNotifications } from '@/notifications/inbox';
import { usePushRegistration } from '@/notifications/pushRegistration';

import { useBrandShown } from './brand';
import { UpdatePopup } from './UpdatePrompt';

/** Registers for push messages, announces new notifications and offers app updates. */
export function Background() {
  const { onboarded, user } = useSession();
  const pathname = usePathname();
  // Holds the popup back while the brand is on show.
  const showsBrand = useBrandShown();
  usePushRegistration(user?.id);
  useInboxNotifications({ onboarded, userId: user?.id, pathname });
  return (
    <UpdatePopup
      enabled={updatesSupported()}
      suppressed={showsBrand}
      pathname={pathname}
      account={user?.id ?? null}
    />
  );
}

/*
 * Keeps the conversations fresh while the badge is in view and reduces them to one number. Polling
 * asks every 15 seconds, and a change of page asks as well, unless a request started less than 10
 * seconds before. The result isn't taken from the request: the rows come from `useConversations`.
 */
import { useIsFocused, usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useSession } from '@/core/SessionProvider';
import { usePoll } from '@/kit/data/usePoll';

import { loadConversations, useConversations } from './conversations';
import { messageUnreadCount } from './unread';

const RELOAD_MS = 15_000;
const MIN_GAP_ON_NAVIGATION_MS = 10_000;

/** Number of unread messages, for the badge on the inbox tab. */
export function useUnreadBadge(): number {
  const userId = useSession((session) => session.user?.id);
  const revision = useSession((session) => session.revision);
  const pathname = usePathname();
  // A page over the tabs covers the badge.
  const isVisible = useIsFocused();
  const rows = useConversations(userId);

  // Set when a request starts, not when it ends, so a slow one also holds back the request on
  // navigation.
  const requestedAt = useRef(0);
  const reload = usePoll(
    () => {
      requestedAt.current = Date.now();
      return loadConversations(userId);
    },
    { everyMs: RELOAD_MS, active: isVisible && userId && `${userId} ${revision}` },
  );
  useEffect(() => {
    if (Date.now() - requestedAt.current >= MIN_GAP_ON_NAVIGATION_MS) reload();
  }, [pathname, reload]);

  return messageUnreadCount(rows ?? []);
}

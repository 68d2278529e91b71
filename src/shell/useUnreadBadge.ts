/*
 * Keeps the unread count of the signed-in user fresh while the app is in front. `pollUnread` asks
 * at once, then on a timer, when the app becomes active and after a path change, and reports each
 * count to the hook's state. The hook runs one poll per user and session revision and stops it in
 * the effect's cleanup.
 */
import { usePathname } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { messageUnreadCount } from '@/chat/unread';
import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { appActivity } from '@/platform/appState';

const EVERY_MS = 15_000;
const PATH_GAP_MS = 10_000;

/** The badge of the messages tab: nothing, the count, or "99+". */
export function useUnreadBadge(): number | string | undefined {
  const userId = useSession((session) => session.user?.id);
  const revision = useSession((session) => session.revision);
  const pathname = usePathname();
  const [count, setCount] = useState({ userId, unread: 0 });
  const onPathChange = useRef(() => {});

  useEffect(() => {
    if (!userId) return;
    const run = pollUnread((unread) => setCount({ userId, unread }));
    onPathChange.current = run.pathChanged;
    return () => {
      onPathChange.current = () => {};
      run.stop();
    };
  }, [userId, revision]);

  // Runs after the effect above, so on mount it reaches the new poll, whose first request is too
  // recent for another.
  useEffect(() => onPathChange.current(), [pathname]);

  // Another account's count never shows, not even for a frame.
  const unread = userId && count.userId === userId ? count.unread : 0;
  if (unread > 99) return '99+';
  return unread || undefined;
}

function pollUnread(onCount: (unread: number) => void) {
  let stopped = false;
  let busy = false;
  let lastStart = 0;

  async function fetchCount() {
    // A call during a request is dropped, not queued, so the replies of one poll can't arrive out
    // of order.
    if (busy) return;
    busy = true;
    lastStart = Date.now();
    try {
      const { items } = await Api.conversations();
      if (!stopped) onCount(messageUnreadCount(items));
    } catch {
      // The next tick asks again.
    } finally {
      busy = false;
    }
  }

  void fetchCount();
  const timer = setInterval(() => appActivity.isActive() && void fetchCount(), EVERY_MS);
  const stopListening = appActivity.onActive(() => void fetchCount());
  return {
    pathChanged() {
      // A path change 4 seconds after the last start asks nothing, one after 12 seconds does.
      if (Date.now() - lastStart >= PATH_GAP_MS) void fetchCount();
    },
    stop() {
      stopped = true;
      clearInterval(timer);
      stopListening();
    },
  };
}

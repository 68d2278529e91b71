import { usePathname } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readConversations } from '@/core/wire/conversation';
import { usePoll } from '@/kit/usePoll';

import { messageUnreadCount } from './unread';

const EVERY_MS = 15_000;
const PATH_GAP_MS = 10_000;

/** How many messages wait to be read, for the badge of their tab. */
export function useUnreadBadge(): number {
  const userId = useSession((session) => session.user?.id);
  const revision = useSession((session) => session.revision);
  const pathname = usePathname();
  const [count, setCount] = useState({ userId, unread: 0 });

  const askedAt = useRef(0);
  const ask = usePoll(
    async (run) => {
      askedAt.current = Date.now();
      const rows = readConversations(await Api.conversations());
      if (run.current) setCount({ userId, unread: messageUnreadCount(rows) });
    },
    { every: EVERY_MS, about: userId && `${userId} ${revision}` },
  );
  useEffect(() => {
    if (Date.now() - askedAt.current >= PATH_GAP_MS) ask();
  }, [pathname, ask]);

  // Another account's count never shows, not even for a frame.
  return userId && count.userId === userId ? count.unread : 0;
}

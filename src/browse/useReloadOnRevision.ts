import { useEffect, useEffectEvent, useRef } from 'react';

import { useSession } from '@/core/SessionProvider';

/**
 * Reloads a list when the session's `revision` goes up, for example after a lost connection. `hold` delays
 * this while the user is far down the list.
 */
export function useReloadOnRevision(renew: () => void, { hold = false } = {}): void {
  const revision = useSession((session) => session.revision);
  const lastRevision = useRef(revision);
  const check = useEffectEvent(() => {
    if (hold || lastRevision.current === revision) return;
    lastRevision.current = revision;
    renew();
  });
  useEffect(() => check(), [hold, revision]);
}

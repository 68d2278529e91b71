import { useEffect, useEffectEvent, useRef } from 'react';

import { useSession } from '@/core/SessionProvider';

/**
 * A renewed catalogue renews a list, as new interests and a restored connection do. `hold` puts that
 * off while somebody is in the middle of the list.
 */
export function useRenewal(renew: () => void, { hold = false } = {}): void {
  const revision = useSession((session) => session.revision);
  const seen = useRef(revision);
  const look = useEffectEvent(() => {
    if (hold || seen.current === revision) return;
    seen.current = revision;
    renew();
  });
  useEffect(() => look(), [hold, revision]);
}

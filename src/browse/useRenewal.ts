import { useEffect, useEffectEvent, useRef } from 'react';

import { offlineSnapshot } from '@/core/offline';
import { useSession } from '@/core/SessionProvider';

/**
 * A renewed catalogue renews a list, as new interests and a restored connection do. `hold` puts that
 * off while somebody is in the middle of the list.
 */
export function useRenewal(failed: boolean, renew: () => void, { hold = false } = {}): void {
  const revision = useSession((session) => session.revision);
  const seen = useRef(revision);
  const look = useEffectEvent(() => {
    if (hold || seen.current === revision) return;
    seen.current = revision;
    // The catalogue of the start comes along with the first page, which is as new.
    if (revision > 2 || failed || offlineSnapshot()) renew();
  });
  useEffect(() => look(), [hold, revision]);
}

import { useEffect, useRef } from 'react';

import { holdKeys } from '@/core/keyedWrites';

/**
 * Returns a function that tells whether the form is still open. Call it after a reply, before closing or
 * navigating: another form may be open by then. While the form is open, repeated requests keep their
 * `Idempotency-Key`.
 */
export function useStillOpen(visible = true): () => boolean {
  const open = useRef(false);
  useEffect(() => {
    if (!visible) return;
    open.current = true;
    const release = holdKeys();
    return () => {
      open.current = false;
      release();
    };
  }, [visible]);
  return () => open.current;
}

import { useEffect, useRef } from 'react';

import { holdKeys } from '@/core/keyedWrites';

/**
 * Gives a function that tells whether the form still stands there. Ask it after waiting for a reply and
 * before closing or leading on: another form may have been opened since. While it stands there, what it
 * sends without an answer is the same when it is sent again.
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

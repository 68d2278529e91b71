import { useEffect, useRef } from 'react';

/**
 * Gives a function that tells whether the form still stands there. Ask it after waiting for a reply and
 * before closing or leading on: another form may have been opened since.
 */
export function useStillOpen(): () => boolean {
  const open = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => void (open.current = false);
  }, []);
  return () => open.current;
}

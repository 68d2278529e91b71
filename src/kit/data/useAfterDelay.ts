import { startTransition, useEffect, useState } from 'react';

const SOON_MS = 100;

/**
 * Returns false at first, and true `moment` milliseconds after `shown` has become true. Content that is off
 * screen waits for this, so that the first render is fast.
 */
export function useAfterDelay(shown = true, moment = SOON_MS): boolean {
  const [later, setLater] = useState(false);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => startTransition(() => setLater(true)), moment);
    return () => clearTimeout(timer);
  }, [shown, moment]);
  return later;
}

import { startTransition, useEffect, useState } from 'react';

const DEFAULT_DELAY_MS = 100;

/**
 * Returns false at first, and true after a delay, which begins once the first argument is true. Content that is
 * off screen waits for this, so that the first render is fast.
 */
export function useAfterDelay(shown = true, delayMs = DEFAULT_DELAY_MS): boolean {
  const [later, setLater] = useState(false);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => startTransition(() => setLater(true)), delayMs);
    return () => clearTimeout(timer);
  }, [shown, delayMs]);
  return later;
}

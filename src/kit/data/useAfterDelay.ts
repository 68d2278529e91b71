import { startTransition, useEffect, useState } from 'react';

const DEFAULT_DELAY_MS = 100;

/**
 * Returns false at first, and true after a delay, which begins once the first argument is true. Content that is
 * off screen waits for this, so that the first render is fast.
 */
export function useAfterDelay(isStarted = true, delayMs = DEFAULT_DELAY_MS): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    if (!isStarted) return;
    const timer = setTimeout(() => startTransition(() => setHasPassed(true)), delayMs);
    return () => clearTimeout(timer);
  }, [isStarted, delayMs]);
  return hasPassed;
}

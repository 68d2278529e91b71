/*
 * Keeps an object in state for a limited time, using a timer that starts whenever a new one is
 * set.
 */
import { useEffect, useState } from 'react';

/** State that becomes null again after `ms`. */
export function useBriefly<T extends object>(ms: number): [T | null, (value: T | null) => void] {
  const [said, say] = useState<T | null>(null);
  useEffect(() => {
    if (!said) return;
    const end = setTimeout(() => say(null), ms);
    // A newer value cancels the old timer, which would otherwise clear it too early.
    return () => clearTimeout(end);
  }, [said, ms]);
  return [said, say];
}

/*
 * Holds a value that expires: an effect starts a timer for each new object and sets the state back
 * to null.
 */
import { useEffect, useState } from 'react';

/** State that becomes null again after `ms`. */
export function useTemporaryState<T extends object>(
  ms: number,
): [T | null, (value: T | null) => void] {
  const [value, setValue] = useState<T | null>(null);
  useEffect(() => {
    if (!value) return;
    const end = setTimeout(() => setValue(null), ms);
    // Also runs on unmount, so no timer outlives the component.
    return () => clearTimeout(end);
  }, [value, ms]);
  return [value, setValue];
}

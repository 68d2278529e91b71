import { useEffect, useState } from 'react';

/**
 * Whether a screen reader says by itself what shows this value: as it comes, not each time that some
 * of it is drawn again.
 */
export function useLive(value: unknown): 'polite' | 'none' {
  const [told, setTold] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setTold(() => value), 1000);
    return () => clearTimeout(timer);
  }, [value]);
  return told === value ? 'none' : 'polite';
}

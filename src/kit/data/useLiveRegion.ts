import { useEffect, useState } from 'react';

/**
 * The `accessibilityLiveRegion` of an element that shows this value: screen readers announce a new value,
 * but not later renders of the same one.
 */
export function useLiveRegion(value: unknown): 'polite' | 'none' {
  const [announced, setAnnounced] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setAnnounced(() => value), 1000);
    return () => clearTimeout(timer);
  }, [value]);
  return announced === value ? 'none' : 'polite';
}

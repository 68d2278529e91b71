import { startTransition, useEffect, useState } from 'react';

const SOON_MS = 100;

/**
 * False while a screen is first drawn, true soon after: for what nobody sees at first. With `shown`,
 * soon after that has become true.
 */
export function useLater(shown = true): boolean {
  const [later, setLater] = useState(false);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => startTransition(() => setLater(true)), SOON_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return later;
}

import { startTransition, useEffect, useState } from 'react';

const SOON_MS = 100;

/**
 * False at first and true a moment later, so that what is out of sight doesn't hold up the first drawing.
 * The moment begins once `shown` is true, and lasts so many milliseconds.
 */
export function useLater(shown = true, moment = SOON_MS): boolean {
  const [later, setLater] = useState(false);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => startTransition(() => setLater(true)), moment);
    return () => clearTimeout(timer);
  }, [shown, moment]);
  return later;
}

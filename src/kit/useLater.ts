import { startTransition, useEffect, useState } from 'react';

const SOON_MS = 100;

/** False while a screen is first drawn, true soon after: for what nobody sees at first. */
export function useLater(): boolean {
  const [later, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setLater(true)), SOON_MS);
    return () => clearTimeout(timer);
  }, []);
  return later;
}

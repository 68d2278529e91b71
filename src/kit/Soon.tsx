import { startTransition, useEffect, useState, type ReactNode } from 'react';

/** Draws its content a moment later: what stands around it answers the finger at once. */
export function Soon({ children }: { children: ReactNode }) {
  const [now, setNow] = useState(false);
  useEffect(() => {
    // The second frame comes when the first has been seen.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => startTransition(() => setNow(true)));
    });
    return () => cancelAnimationFrame(frame);
  }, []);
  return now ? children : null;
}

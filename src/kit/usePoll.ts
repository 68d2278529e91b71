import { useEffect, useLayoutEffect, useRef } from 'react';

import { latest, type Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

/**
 * Runs `fn` at once, at each return to the foreground, and `every` milliseconds after its last end
 * while the app is in front; never twice at a time. `run.current` is false once the polling has
 * ended: a late answer is to be dropped.
 */
export function usePoll(
  fn: (run: Run) => unknown,
  { every, enabled = true }: { every: number; enabled?: boolean },
): void {
  const newest = useRef(fn);
  useLayoutEffect(() => {
    newest.current = fn;
  });

  useEffect(() => {
    if (!enabled) return;
    const runs = latest();
    const run = runs.next();
    let running = false;
    let timer: ReturnType<typeof setTimeout> | undefined;

    async function tick() {
      clearTimeout(timer);
      if (running) return;
      running = true;
      try {
        await newest.current(run);
      } catch {
        // The next turn tries again.
      }
      running = false;
      if (run.current && appActivity.isActive()) timer = setTimeout(tick, every);
    }

    if (appActivity.isActive()) void tick();
    const stopActive = appActivity.onActive(tick);
    const stopInactive = appActivity.onInactive(() => clearTimeout(timer));
    return () => {
      runs.stop();
      clearTimeout(timer);
      stopActive();
      stopInactive();
    };
  }, [enabled, every]);
}

import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

import { latest, type Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

export interface Polling {
  /** Milliseconds from the end of one run to the next. */
  every: number;
  /** What the runs are about: another subject starts anew, and none (false, undefined) rests. */
  about?: unknown;
  /** False waits for the first turn of the timer. */
  atOnce?: boolean;
}

/**
 * Runs `fn` at once, at each return to the foreground, and by the timer while the app is in front;
 * never twice at a time. `run.current` is false once the subject has changed or the polling has
 * ended: a late answer is to be dropped. Gives a way to run it now.
 */
export function usePoll(
  fn: (run: Run) => unknown,
  { every, about = true, atOnce = true }: Polling,
): () => void {
  const newest = useRef(fn);
  useLayoutEffect(() => {
    newest.current = fn;
  });
  const now = useRef(() => {});

  useEffect(() => {
    if (!about) return;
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
      wait();
    }

    function wait() {
      if (run.current && appActivity.isActive()) timer = setTimeout(tick, every);
    }

    if (!atOnce) wait();
    else if (appActivity.isActive()) void tick();
    now.current = () => void tick();
    const stopActive = appActivity.onActive(tick);
    const stopInactive = appActivity.onInactive(() => clearTimeout(timer));
    return () => {
      runs.stop();
      now.current = () => {};
      clearTimeout(timer);
      stopActive();
      stopInactive();
    };
  }, [about, every, atOnce]);

  return useCallback(() => now.current(), []);
}

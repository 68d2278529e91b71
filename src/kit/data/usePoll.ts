import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

import { latest, type Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

export interface Polling {
  /** Milliseconds from the end of one run to the next. */
  everyMs: number;
  /** A new value starts the polling again; false or undefined pauses it. */
  active: unknown;
  /** If false, the first run comes only after `everyMs` milliseconds. */
  atOnce?: boolean;
}

/**
 * Runs `fn` at once, then at an interval, and when the app returns to the foreground, but never twice at the
 * same time. `fn` should ignore its reply if `run.current` is false: `active` has changed, or the polling has
 * ended.
 *
 * Returns a function that runs `fn` now and resolves when that has ended. If `fn` is running already, it runs
 * once more afterwards, since the first run may have missed the latest change.
 */
export function usePoll(
  fn: (run: Run) => unknown,
  { everyMs, active, atOnce = true }: Polling,
): () => Promise<void> {
  const newestFn = useRef(fn);
  useLayoutEffect(() => {
    newestFn.current = fn;
  });
  const runNow = useRef(doNothing);

  useEffect(() => {
    if (!active) return;
    const runs = latest();
    const run = runs.next();
    let running: Promise<void> | undefined;
    let nextRun: Promise<void> | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;

    function tick(): Promise<void> {
      clearTimeout(timer);
      if (!running) running = runOnce();
      return running;
    }

    async function runOnce() {
      try {
        await newestFn.current(run);
      } catch {
        // The next run tries again.
      }
      running = undefined;
      scheduleNext();
    }

    function runAgain(): Promise<void> {
      if (!running) return tick();
      if (!nextRun) {
        nextRun = running.then(() => {
          nextRun = undefined;
          return run.current ? tick() : undefined;
        });
      }
      return nextRun;
    }

    function scheduleNext() {
      if (run.current && appActivity.isActive()) timer = setTimeout(tick, everyMs);
    }

    if (!atOnce) scheduleNext();
    else if (appActivity.isActive()) void tick();
    runNow.current = runAgain;
    const stopActive = appActivity.onActive(tick);
    const stopInactive = appActivity.onInactive(() => clearTimeout(timer));
    return () => {
      runs.stop();
      runNow.current = doNothing;
      clearTimeout(timer);
      stopActive();
      stopInactive();
    };
  }, [active, everyMs, atOnce]);

  return useCallback(() => runNow.current(), []);
}

const doNothing = async () => {};

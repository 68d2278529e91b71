import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

import { latest, type Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

export interface Polling {
  /** Milliseconds from the end of one run to the next. */
  every: number;
  /** A new value starts the polling again; false or undefined pauses it. */
  about: unknown;
  /** If false, the first run comes only after `every` milliseconds. */
  atOnce?: boolean;
}

/**
 * Runs `fn` at once, then at an interval, and when the app returns to the foreground, but never twice at the
 * same time. `fn` should ignore its reply if `run.current` is false: `about` has changed, or the polling has
 * ended.
 *
 * Returns a function that runs `fn` now and resolves when that has ended. If `fn` is running already, it runs
 * once more afterwards, since the first run may have missed the latest change.
 */
export function usePoll(
  fn: (run: Run) => unknown,
  { every, about, atOnce = true }: Polling,
): () => Promise<void> {
  const newest = useRef(fn);
  useLayoutEffect(() => {
    newest.current = fn;
  });
  const now = useRef(rest);

  useEffect(() => {
    if (!about) return;
    const runs = latest();
    const run = runs.next();
    let running: Promise<void> | undefined;
    let following: Promise<void> | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;

    function tick(): Promise<void> {
      clearTimeout(timer);
      if (!running) running = turn();
      return running;
    }

    async function turn() {
      try {
        await newest.current(run);
      } catch {
        // The next run tries again.
      }
      running = undefined;
      wait();
    }

    function afresh(): Promise<void> {
      if (!running) return tick();
      if (!following) {
        following = running.then(() => {
          following = undefined;
          return run.current ? tick() : undefined;
        });
      }
      return following;
    }

    function wait() {
      if (run.current && appActivity.isActive()) timer = setTimeout(tick, every);
    }

    if (!atOnce) wait();
    else if (appActivity.isActive()) void tick();
    now.current = afresh;
    const stopActive = appActivity.onActive(tick);
    const stopInactive = appActivity.onInactive(() => clearTimeout(timer));
    return () => {
      runs.stop();
      now.current = rest;
      clearTimeout(timer);
      stopActive();
      stopInactive();
    };
  }, [about, every, atOnce]);

  return useCallback(() => now.current(), []);
}

const rest = async () => {};

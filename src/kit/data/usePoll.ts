import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

import { latest, type Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

export interface Polling {
  /** Milliseconds from the end of one run to the next. */
  every: number;
  /** What the runs are about: another subject starts anew, and none (false, undefined) rests. */
  about: unknown;
  /** False waits for the first turn of the timer. */
  atOnce?: boolean;
}

/**
 * Runs `fn` at once, whenever the app returns to the foreground, and by a timer while it is there;
 * never twice at a time. `fn` should drop its answer when `run.current` is false: the subject has
 * changed by then, or the polling has ended.
 *
 * Gives a function that runs `fn` now and settles when that has ended. If a run is under way, it waits
 * for it and then runs again, since that one may have missed what has just changed.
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
        // The next turn tries again.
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

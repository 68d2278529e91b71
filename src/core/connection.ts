import type { Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

import { isLost } from './keyedWrites';
import { offlineSnapshot } from './offline';

/** The first attempt comes soon, as after a tunnel; each further loss leaves the server more time. */
const SOON_MS = 5000;
const LATEST_MS = 30_000;

/** Those who got no answer, and what has them ask at once. */
const waiting = new Map<Run, () => void>();
let pause = SOON_MS;

/**
 * Has `again` ask once, while its run is still the newest: in the foreground after so long, or sooner when
 * the user comes back or somebody else gets an answer.
 */
export function askLater(run: Run, again: () => unknown, after: number): void {
  const ask = () => {
    clearTimeout(timer);
    stopListening();
    waiting.delete(run);
    if (run.current) void again();
  };
  const timer = setTimeout(() => appActivity.isActive() && ask(), after);
  const stopListening = appActivity.onActive(ask);
  waiting.set(run, ask);
}

/** Asks now, and later too when no answer comes; `again` changes nothing on the screen until it has ended. */
export function askUntilItComes<T>(
  run: Run,
  ask: () => Promise<T>,
  again?: () => unknown,
): Promise<T> {
  // What is lost while this is on its way tells of a newer state than its answer.
  const before = [...waiting.keys()];
  const reply = ask();
  reply.then(
    // It may be an old one that the phone has kept.
    () => offlineSnapshot() || connected(before),
    (failure: unknown) => {
      if (!again || !run.current || !isLost(failure)) return;
      askLater(run, again, pause);
      pause = Math.min(pause * 2, LATEST_MS);
    },
  );
  return reply;
}

/** The server answers: those who wait ask now. */
export function connected(runs = [...waiting.keys()]): void {
  pause = SOON_MS;
  for (const run of runs) waiting.get(run)?.();
}

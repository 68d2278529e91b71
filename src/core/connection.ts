import type { Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

import { isLost } from './keyedWrites';
import { offlineSnapshot } from './offline';

// Loads that got no answer are tried again by themselves: after a pause, when the app returns to the
// foreground, or as soon as any other load succeeds.

/** The pause is short at first, as after a tunnel, and doubles with each loss to spare the server. */
const SHORTEST_MS = 5000;
const LONGEST_MS = 30_000;
let pause = SHORTEST_MS;

/** The loads that wait, each with the function that tries it at once. */
const waiting = new Map<Run, () => void>();

function nextPause(): number {
  const next = pause;
  pause = Math.min(pause * 2, LONGEST_MS);
  return next;
}

/**
 * Calls `again` once, after so many milliseconds at the latest, unless a newer run has taken over. One
 * that is `patient` isn't called sooner because another load succeeds.
 */
export function askLater(
  run: Run,
  again: () => unknown,
  after = nextPause(),
  { patient = false } = {},
): void {
  const ask = () => {
    clearTimeout(timer);
    stopListening();
    waiting.delete(run);
    if (run.current) void again();
  };
  const timer = setTimeout(() => appActivity.isActive() && ask(), after);
  const stopListening = appActivity.onActive(ask);
  if (!patient) waiting.set(run, ask);
}

/**
 * Gives the reply to `ask`. Where there is none, `again` is called later: it should leave the screen as
 * it is until it has an answer.
 */
export function askUntilItComes<T>(
  run: Run,
  ask: () => Promise<T>,
  again?: () => unknown,
): Promise<T> {
  // A load that is lost while this one is on its way tells of a newer state than this one's reply.
  const before = [...waiting.keys()];
  const reply = ask();
  reply.then(
    // Offline, the reply comes from the phone's own cache and says nothing about the server.
    () => offlineSnapshot() || connected(before),
    (failure: unknown) => {
      if (again && run.current && isLost(failure)) askLater(run, again);
    },
  );
  return reply;
}

/** The server answers: whatever waits is tried now. */
export function connected(runs = [...waiting.keys()]): void {
  pause = SHORTEST_MS;
  for (const run of runs) waiting.get(run)?.();
}

import type { Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

import { mayHaveArrived } from './keyedWrites';
import { offlineSnapshot } from './offline';

// Requests that got no answer are sent again: after a pause, when the app returns to the foreground, or as
// soon as any other request succeeds.

/** The pause doubles with each failure, to spare the server. */
const SHORTEST_MS = 5000;
const MAX_PAUSE_MS = 30_000;
let pause = SHORTEST_MS;

/** The waiting requests, each with the function that retries it now. */
const waiting = new Map<Run, () => void>();

function nextPause(): number {
  const next = pause;
  pause = Math.min(pause * 2, MAX_PAUSE_MS);
  return next;
}

/**
 * Calls `again` once, unless a newer run has started: after the pause, when the app returns to the
 * foreground, or when another request succeeds, which doesn't count if `patient`.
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
 * Returns the reply to `ask`. If none comes, calls `again` later, which should leave the screen as it is
 * until it has an answer.
 */
export function askUntilItComes<T>(
  run: Run,
  ask: () => Promise<T>,
  again?: () => unknown,
): Promise<T> {
  // Retries only what failed before this request: a failure during it is newer than its success.
  const before = [...waiting.keys()];
  const reply = ask();
  reply.then(
    // Offline, the reply comes from the phone's own cache and says nothing about the server.
    () => offlineSnapshot() || retryWaiting(before),
    (failure: unknown) => {
      if (again && run.current && mayHaveArrived(failure)) askLater(run, again);
    },
  );
  return reply;
}

/** Retries the waiting requests now, since the server has answered. */
export function retryWaiting(runs = [...waiting.keys()]): void {
  pause = SHORTEST_MS;
  for (const run of runs) waiting.get(run)?.();
}

import type { Run } from '@/lib/latest';
import { appActivity } from '@/platform/appState';

import { mayHaveArrived } from './keyedWrites';
import { offlineSnapshot } from './offline';

/** The first pause. It doubles with each failure, to spare the server. */
const MIN_PAUSE_MS = 5000;
const MAX_PAUSE_MS = 30_000;
let pauseMs = MIN_PAUSE_MS;

/** The requests that wait for a retry, each with the function that retries it now. */
const waitingRetries = new Map<Run, () => void>();

function nextPause(): number {
  const next = pauseMs;
  pauseMs = Math.min(pauseMs * 2, MAX_PAUSE_MS);
  return next;
}

/**
 * Retries a request once: after the pause, when the app returns to the foreground, or (unless `patient`) when
 * another request succeeds. Does nothing if a newer `run` has started by then.
 */
export function askLater(
  run: Run,
  retry: () => unknown,
  delayMs = nextPause(),
  { patient = false } = {},
): void {
  const retryNow = () => {
    clearTimeout(timer);
    stopListening();
    waitingRetries.delete(run);
    if (run.current) void retry();
  };
  const timer = setTimeout(() => appActivity.isActive() && retryNow(), delayMs);
  const stopListening = appActivity.onActive(retryNow);
  if (!patient) waitingRetries.set(run, retryNow);
}

/**
 * Sends a request and returns its reply. If none comes, starts the retry later, which should leave the screen
 * as it is until it has a reply.
 */
export function askWithRetry<T>(
  run: Run,
  ask: () => Promise<T>,
  retry?: () => unknown,
): Promise<T> {
  // A success retries only the requests that failed before it was sent: later failures are newer.
  const failedRuns = [...waitingRetries.keys()];
  const reply = ask();
  reply.then(
    () => {
      // While the app is offline, the reply comes from the phone's cache and says nothing about the server.
      if (!offlineSnapshot()) retryWaiting(failedRuns);
    },
    (failure: unknown) => {
      if (retry && run.current && mayHaveArrived(failure)) askLater(run, retry);
    },
  );
  return reply;
}

/** Retries the waiting requests now, since the server has answered. */
export function retryWaiting(runs = [...waitingRetries.keys()]): void {
  pauseMs = MIN_PAUSE_MS;
  for (const run of runs) waitingRetries.get(run)?.();
}

import { createContext, useEffect } from 'react';

/** An object for each thing that a restart would lose: unsaved forms, running actions, pending writes. */
const unfinished = new Set<object>();
const waitingCallbacks = new Set<() => void>();

/** The pause before a postponed restart: lets users read a success message, or correct a refused form. */
const RESTART_DELAY_MS = 3000;

/** Delays a restart of the app until the returned function is called. */
export function markUnfinished(): () => void {
  const work = {};
  unfinished.add(work);
  return () => {
    unfinished.delete(work);
    if (waitingCallbacks.size) setTimeout(runWaiting, RESTART_DELAY_MS);
  };
}

export const hasUnfinishedWork = () => unfinished.size > 0;

export const useUnfinished = (isUnfinished: boolean) =>
  useEffect(() => (isUnfinished ? markUnfinished() : undefined), [isUnfinished]);

/**
 * Whether text typed in the fields below delays a restart. Listing forms set it to false while their text is
 * saved as a draft and another screen is in front: a restart then neither loses text nor interrupts the user.
 */
export const TextDelaysRestart = createContext(true);

/**
 * Calls the function once nothing is unfinished: now, or `RESTART_DELAY_MS` after the last work has finished.
 * `cancelOnceFinished` prevents the call.
 */
export function onceFinished(callback: () => void): void {
  waitingCallbacks.add(callback);
  runWaiting();
}

export const cancelOnceFinished = (callback: () => void) => waitingCallbacks.delete(callback);

function runWaiting(): void {
  if (unfinished.size) return;
  for (const callback of waitingCallbacks) {
    waitingCallbacks.delete(callback);
    callback();
  }
}

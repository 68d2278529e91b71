import { createContext, useEffect } from 'react';

/** An object for each thing that a restart would lose: unsaved forms, running actions, pending writes. */
const unfinished = new Set<object>();
const waiting = new Set<() => void>();

/** The pause before a waiting restart: by then a refused form is unsaved again, and a success was shown. */
const CALM_MS = 3000;

/** Delays a restart of the app until the returned function is called. */
export function markUnfinished(): () => void {
  const one = {};
  unfinished.add(one);
  return () => {
    unfinished.delete(one);
    if (waiting.size) setTimeout(runWaiting, CALM_MS);
  };
}

export const hasUnfinishedWork = () => unfinished.size > 0;

export const useUnfinished = (isUnfinished: boolean) =>
  useEffect(() => (isUnfinished ? markUnfinished() : undefined), [isUnfinished]);

/** Whether a restart would lose what is typed here. False for a form in the background that has a draft. */
export const IsLosable = createContext(true);

/** Runs `act` as soon as nothing would be lost, unless `cancelOnceFinished` is called before. */
export function onceFinished(act: () => void): void {
  waiting.add(act);
  runWaiting();
}

export const cancelOnceFinished = (act: () => void) => waiting.delete(act);

function runWaiting(): void {
  if (unfinished.size) return;
  for (const act of waiting) {
    waiting.delete(act);
    act();
  }
}

import { createContext, useEffect } from 'react';

/** An object for each thing that a restart would lose: unsaved forms, running actions, pending writes. */
const held = new Set<object>();
const waiting = new Set<() => void>();

/** The pause before a waiting restart: by then a refused form is unsaved again, and a success was shown. */
const CALM_MS = 3000;

/** Delays a restart of the app until the returned function is called. */
export function markUnfinished(): () => void {
  const one = {};
  held.add(one);
  return () => {
    held.delete(one);
    if (waiting.size) setTimeout(goOn, CALM_MS);
  };
}

export const hasUnfinishedWork = () => held.size > 0;

export const useUnfinished = (isUnfinished: boolean) =>
  useEffect(() => (isUnfinished ? markUnfinished() : undefined), [isUnfinished]);

/** Whether a restart would lose what is typed here. False for a form in the background that has a draft. */
export const IsLosable = createContext(true);

/** Runs `act` as soon as nothing would be lost, unless `cancelOnceFinished` is called before. */
export function onceFinished(act: () => void): void {
  waiting.add(act);
  goOn();
}

export const cancelOnceFinished = (act: () => void) => waiting.delete(act);

function goOn(): void {
  if (held.size) return;
  for (const act of waiting) {
    waiting.delete(act);
    act();
  }
}

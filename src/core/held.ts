import { createContext, useEffect } from 'react';

/** What a new start of the app would lose: what isn't saved, what is being done, and answers to come. */
const held = new Set<object>();
const waiting = new Set<() => void>();

/** A form that is refused is unsaved again by then, and what has been sent has said so. */
const CALM_MS = 3000;

/** Puts a new start off until the function that this gives is called. */
export function hold(): () => void {
  const one = {};
  held.add(one);
  return () => {
    held.delete(one);
    if (waiting.size) setTimeout(goOn, CALM_MS);
  };
}

export const isHeld = () => held.size > 0;

export const useHeld = (isHeld: boolean) =>
  useEffect(() => (isHeld ? hold() : undefined), [isHeld]);

/** Whether what is typed here would be lost. Behind other pages a draft is enough. */
export const IsLosable = createContext(true);

/** Runs `act` as soon as nothing is held, unless `neverMind` comes first. */
export function onceFree(act: () => void): void {
  waiting.add(act);
  goOn();
}

export const neverMind = (act: () => void) => waiting.delete(act);

function goOn(): void {
  if (held.size) return;
  for (const act of waiting) {
    waiting.delete(act);
    act();
  }
}

import { useEffect } from 'react';

/** What a new start of the app would lose: words that aren't saved, and what is being sent. */
const held = new Set<object>();
let waiting: (() => void) | null = null;

/** A form that is refused is unsaved again by then, and what has been sent has said so. */
const CALM_MS = 3000;

/** Puts a new start off until the function that this gives is called. */
export function hold(): () => void {
  const one = {};
  held.add(one);
  return () => {
    held.delete(one);
    if (waiting) setTimeout(goOn, CALM_MS);
  };
}

export const useHeld = (isHeld: boolean) =>
  useEffect(() => (isHeld ? hold() : undefined), [isHeld]);

/** Runs `act` as soon as nothing is held, in the place of what waited before; null only ends that. */
export function onceFree(act: (() => void) | null): void {
  waiting = act;
  goOn();
}

function goOn(): void {
  if (held.size || !waiting) return;
  const act = waiting;
  waiting = null;
  act();
}

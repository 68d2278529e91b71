import type { Direction } from './position';

/** A finished touch. */
export interface Touch {
  dx: number;
  dy: number;
  /** Points per millisecond. */
  vy: number;
  ms: number;
  /** The point where it began, as a share of the screen's width from the left. */
  x: number;
}

export type Meaning = 'close' | { swipe: Direction } | { step: Direction } | null;

/** The meaning of a touch. In a right-to-left language the next story is on the left. */
export function meaningOf({ dx, dy, vy, ms, x }: Touch, rtl: boolean): Meaning {
  const [across, along] = [Math.abs(dx), Math.abs(dy)];
  if (dy > 1.2 * across && (dy > 110 || (vy > 1 && dy > 40))) return 'close';
  if (across > 60 && across > 1.3 * along) return { swipe: dx > 0 === rtl ? 1 : -1 };
  if (ms < 280 && across < 12 && along < 12) return { step: x < 0.5 === rtl ? 1 : -1 };
  return null;
}

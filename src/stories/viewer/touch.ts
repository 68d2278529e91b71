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
  const distanceX = Math.abs(dx);
  const distanceY = Math.abs(dy);
  const isPulled = dy > 110 || (vy > 1 && dy > 40);
  if (isPulled && dy > 1.2 * distanceX) return 'close';

  if (distanceX > 60 && distanceX > 1.3 * distanceY) {
    const toRight = dx > 0;
    return { swipe: toRight === rtl ? 1 : -1 };
  }
  if (ms < 280 && distanceX < 12 && distanceY < 12) {
    const onLeft = x < 0.5;
    return { step: onLeft === rtl ? 1 : -1 };
  }
  return null;
}

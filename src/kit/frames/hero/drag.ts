/** The movement of a drag so far, in points and points per millisecond. */
export interface Drag {
  dx: number;
  dy: number;
  vx: number;
}

/** Whether a drag moves the photos, and not the page around them. */
export function isPhotoDrag({ dx, dy }: Pick<Drag, 'dx' | 'dy'>, closable: boolean): boolean {
  if (closable) return Math.abs(dx) > 10 || dy > 14;
  return Math.abs(dx) > 12 && Math.abs(dx) > 1.4 * Math.abs(dy);
}

/** Whether a finished drag has pulled the photo down far enough to close it. */
export const isClosingDrag = ({ dx, dy }: Drag): boolean => dy > 110 && dy > 1.3 * Math.abs(dx);

/**
 * The photo that a finished drag leads to: 1 is the next one (on the left in Arabic), -1 the previous one,
 * 0 the same one.
 */
export function turnOf({ dx, vx }: Drag, rtl: boolean): -1 | 0 | 1 {
  if (Math.abs(dx) < 40 && Math.abs(vx) < 0.35) return 0;
  return dx > 0 === rtl ? 1 : -1;
}

/** Sizes in centimetres. */
interface Item {
  w: number;
  d: number;
  h: number;
}

interface Room {
  width: number;
  length: number;
  height: number;
  doorWidth: number;
  doorHeight: number;
}

export interface Fit {
  /** Whether the item passes through the door, tilted if need be. */
  door: boolean;
  /** Whether the item can stand upright in the room. */
  space: boolean;
  fits: boolean;
  /** The space left on the tightest side; negative if the item is too big. */
  margin: number;
}

export function fitCheck({ w, d, h }: Item, room: Room): Fit {
  const [side = 0, otherSide = 0] = [w, d, h].sort((a, b) => a - b);
  const passes = (width: number, height: number) => side <= width && otherSide <= height;
  const door = passes(room.doorWidth, room.doorHeight) || passes(room.doorHeight, room.doorWidth);

  const marginFor = (across: number, along: number) =>
    Math.min(room.width - across, room.length - along, room.height - h);
  // The item can be turned, so the better of both directions counts.
  const margin = Math.max(marginFor(w, d), marginFor(d, w));
  const space = margin >= 0;
  return { door, space, fits: door && space, margin };
}

import { flag, list, number, or, record, text, type Read } from '@/lib/read';

/** A property within the chosen travel time of a place. */
export type CommuteMatch = Read<typeof readMatch>;
const readMatch = record({
  /** The listing's id. */
  id: number,
  title: text,
  /** In whole Egyptian pounds. */
  price: number,
  city: or(text, ''),
  gov: or(text, ''),
  minutes: number,
  km: number,
  /** Whether the time is a rough one, since only the property's city is known. */
  approx: or(flag, false),
});

export type CommuteResult = Read<typeof readCommute>;
export const readCommute = record({
  /** "isochrone" if the searched area follows the roads. Any other value means a circle. */
  method: or(text, ''),
  /** The radius of the circle. */
  radiusKm: or(number, 0),
  items: list(readMatch),
});

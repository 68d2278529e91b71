import { flag, list, number, or, record, text, type Read } from '@/lib/read';

/** A property from which a chosen place can be reached in time. */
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
  /** Whether only the property's city is known. */
  approx: or(flag, false),
});

export type CommuteResult = Read<typeof readCommute>;
export const readCommute = record({
  /** "isochrone" if it follows the roads; any other is a circle. */
  method: or(text, ''),
  /** The radius of that circle. */
  radiusKm: or(number, 0),
  items: list(readMatch),
});

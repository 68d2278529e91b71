import { flag, list, number, or, record, text, type Read } from '@/lib/read';

/** Property from which a place can be reached in time. */
export type CommuteMatch = Read<typeof readMatch>;
const readMatch = record({
  /** The listing. */
  id: number,
  title: text,
  /** In whole Egyptian pounds. */
  price: number,
  city: or(text, ''),
  gov: or(text, ''),
  minutes: number,
  km: number,
  /** Only the city of the property is known. */
  approx: or(flag, false),
});

export type CommuteResult = Read<typeof readCommute>;
export const readCommute = record({
  /** "isochrone" follows the roads; anything else was measured in a straight line. */
  method: or(text, ''),
  /** How far that line reaches. */
  radiusKm: or(number, 0),
  items: list(readMatch),
});

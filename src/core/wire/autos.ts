import {
  either,
  flag,
  itemsOf,
  maybe,
  number,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

/** What a used car usually costs, in whole Egyptian pounds, or why nobody can tell. */
export type CarPriceGuide = Read<typeof readCarGuide>;
export const readCarGuide = either(
  record({
    ok: flag,
    stats: record({ p25: number, p75: number, median: number }),
    /** What that says about this car's price. */
    rating: orNull(record({ label: text, detail: text })),
    n: number,
    level: or(text, ''),
  }),
  record({ ok: flag, message: text }),
);

/** Cars that a part fits. */
export type PartFitment = Read<typeof readFitment>;
const readFitment = record({
  make: text,
  /** All models of the make when empty. */
  model: or(text, ''),
  /** 0 or missing where the range is open. */
  yearFrom: maybe(number),
  yearTo: maybe(number),
});
export const readFitments = itemsOf(readFitment);

/** A car that a member keeps in the garage. */
export type GarageCar = Read<typeof readGarageCar>;
const readGarageCar = record({
  id: number,
  make: text,
  model: or(text, ''),
  year: number,
  nickname: or(text, ''),
});
export const readGarage = itemsOf(readGarageCar);

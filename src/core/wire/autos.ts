import {
  either,
  flag,
  itemsOf,
  list,
  maybe,
  number,
  or,
  orNull,
  record,
  text,
  where,
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** What a used car usually costs, in whole Egyptian pounds, or why nobody can tell. */
export type CarPriceGuide = Read<typeof readCarGuide>;
export const readCarGuide = either(
  record({
    ok: where(flag, Boolean),
    stats: record({ p25: number, p75: number, median: number }),
    /** What that says about this car's price. */
    rating: orNull(record({ label: text, detail: text })),
    /** What sellers told that they were paid; null where too few did. */
    reported: orNull(record({ p25: number, p75: number, n: number })),
    n: number,
    level: or(text, ''),
    note: or(text, ''),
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
  id: readId,
  make: text,
  model: or(text, ''),
  year: number,
  trim: or(text, ''),
  nickname: or(text, ''),
});
export const readGarage = itemsOf(readGarageCar);

/** What a new car costs, in whole Egyptian pounds. */
export type NewCarPrice = Read<typeof readNewCarPrice>;
const readNewCarPrice = record({
  id: readId,
  make: text,
  model: text,
  trim: or(text, ''),
  year: number,
  price: number,
  updated_at: or(text, ''),
  note: or(text, ''),
});
export const readNewPrices = record({ items: list(readNewCarPrice), note: or(text, '') });

/** A part that is for sale, and why it was found. */
export type PartOffer = Read<typeof readPartOffer>;
const readPartOffer = record({
  /** The listing. */
  id: number,
  title: text,
  price: number,
  city: or(text, ''),
  partNumber: or(text, ''),
  /** "structured": the seller chose the car from the list; anything else was found in words. */
  fitment: or(text, ''),
  /** "exact", "crossref" or "text". */
  partMatch: or(text, ''),
  fits: list(readFitment),
});

export type PartsResult = Read<typeof readPartsResult>;
export const readPartsResult = record({
  /** Other makers' numbers for the same part. */
  crossrefs: list(text),
  items: list(readPartOffer),
  note: or(text, ''),
});

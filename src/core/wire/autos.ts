import {
  checked,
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
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** The usual price of a used car, in whole Egyptian pounds, or the reason why it is unknown. */
export type CarPriceGuide = Read<typeof readCarGuide>;
export const readCarGuide = either(
  record({
    ok: checked(flag, Boolean),
    stats: record({ p25: number, p75: number, median: number }),
    /** How this car's price compares with the usual one. */
    rating: orNull(record({ label: text, detail: text })),
    /** Prices that sellers reported after a sale; null if there are too few. */
    reported: orNull(record({ p25: number, p75: number, n: number })),
    n: number,
    /** Which cars were compared, as an Arabic text. */
    level: or(text, ''),
    note: or(text, ''),
  }),
  record({ ok: flag, message: text }),
);

/** The cars that a part fits. */
export type PartFitment = Read<typeof readFitment>;
const readFitment = record({
  make: text,
  /** Empty for all models of the make. */
  model: or(text, ''),
  /** The first year that fits; 0 or missing for no limit, like `yearTo`. */
  yearFrom: maybe(number),
  yearTo: maybe(number),
});
export const readFitments = itemsOf(readFitment);

/** A car in a member's garage. */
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

/** The price of a new car, in whole Egyptian pounds. */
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
export const readNewCarPrices = record({ items: list(readNewCarPrice), note: or(text, '') });

/** A part for sale, and how it matches the search. */
export type PartOffer = Read<typeof readPartOffer>;
const readPartOffer = record({
  /** The listing's id. */
  id: number,
  title: text,
  price: number,
  city: or(text, ''),
  partNumber: or(text, ''),
  /** "structured" if the seller chose the cars from a list. Any other value means that the text names them. */
  fitment: or(text, ''),
  /** How the part number was found: "exact", "crossref" or "text". */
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

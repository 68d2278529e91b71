import { flag, itemsOf, list, number, or, orNull, record, text, type Read } from '@/lib/read';

const textOrEmpty = or(text, '');
const numberOrZero = or(number, 0);

/** The asking price per square metre, by month. */
export type PriceTrend = Read<typeof readPriceTrend>;
export const readPriceTrend = record({
  unit: textOrEmpty,
  /** The price change from the month `from` to the month `to`, in percent; null if unknown. */
  change: orNull(number),
  from: textOrEmpty,
  to: textOrEmpty,
  series: list(
    record({
      month: text,
      /** Null if there were too few listings. */
      stats: orNull(record({ median: number, n: number })),
      n: numberOrZero,
    }),
  ),
  note: textOrEmpty,
  /** The minimum number of listings for a price to be shown. */
  minSample: numberOrZero,
});

/** Prices that sellers reported after a sale. */
export type DealReferences = Read<typeof readDealReferences>;
export const readDealReferences = record({
  stats: orNull(record({ median: number, p25: number, p75: number, n: number })),
  level: textOrEmpty,
  unit: textOrEmpty,
  n: numberOrZero,
  minSample: numberOrZero,
});

export type DeveloperEntry = Read<typeof readDeveloperEntry>;
const readDeveloperEntry = record({
  id: number,
  name: text,
  projects: numberOrZero,
  /** Whether the developer is an invented example. */
  demo: or(flag, false),
});
export const readDevelopers = itemsOf(readDeveloperEntry);

const placeFields = { city: textOrEmpty, gov: textOrEmpty };

export type DeveloperPage = Read<typeof readDeveloperPage>;
export const readDeveloperPage = record({
  developer: record({ name: text, about: textOrEmpty, website: textOrEmpty }),
  projects: list(
    record({
      id: number,
      name: text,
      ...placeFields,
      /** The number of the project's units that have a listing. */
      listings: numberOrZero,
      /** 0 if unknown, like all prices in this file. */
      priceFrom: numberOrZero,
    }),
  ),
});

export type ProjectPage = Read<typeof readProjectPage>;
export const readProjectPage = record({
  project: record({
    name: text,
    developer: textOrEmpty,
    ...placeFields,
    location: textOrEmpty,
    unitTypes: textOrEmpty,
    priceFrom: numberOrZero,
    priceTo: numberOrZero,
    delivery: textOrEmpty,
    about: textOrEmpty,
    demo: or(flag, false),
  }),
  listings: list(record({ id: number, title: text, price: numberOrZero, sub: textOrEmpty })),
});

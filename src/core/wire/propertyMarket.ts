import { flag, itemsOf, list, number, or, orNull, record, text, type Read } from '@/lib/read';

const said = or(text, '');
const count = or(number, 0);

/** What a square metre was offered for, month by month. */
export type PriceTrend = Read<typeof readPriceTrend>;
export const readPriceTrend = record({
  unit: said,
  /** In percent, between two months; null when there is nothing to compare. */
  change: orNull(number),
  from: said,
  to: said,
  series: list(
    record({
      month: text,
      /** Null where too few were seen. */
      stats: orNull(record({ median: number, n: number })),
      n: count,
    }),
  ),
  note: said,
  /** The fewest that tell something. */
  minSample: count,
});

/** What sellers told that they were paid. */
export type DealReferences = Read<typeof readDealReferences>;
export const readDealReferences = record({
  stats: orNull(record({ median: number, p25: number, p75: number, n: number })),
  level: said,
  unit: said,
  n: count,
  minSample: count,
});

export type DeveloperEntry = Read<typeof readDeveloperEntry>;
const readDeveloperEntry = record({
  id: number,
  name: text,
  projects: count,
  /** Made up, to try things with. */
  demo: or(flag, false),
});
export const readDevelopers = itemsOf(readDeveloperEntry);

const place = { city: said, gov: said };

export type DeveloperPage = Read<typeof readDeveloperPage>;
export const readDeveloperPage = record({
  developer: record({ name: text, about: said, website: said }),
  projects: list(
    record({
      id: number,
      name: text,
      ...place,
      /** Units that are listed. */
      listings: count,
      /** 0 when it isn't told, as are all prices here. */
      priceFrom: count,
    }),
  ),
});

export type ProjectPage = Read<typeof readProjectPage>;
export const readProjectPage = record({
  project: record({
    name: text,
    developer: said,
    ...place,
    location: said,
    unitTypes: said,
    priceFrom: count,
    priceTo: count,
    delivery: said,
    about: said,
    demo: or(flag, false),
  }),
  listings: list(record({ id: number, title: text, price: count, sub: said })),
});

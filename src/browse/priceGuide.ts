import type { ListingRecord } from '@/core/wire/listing';

export interface PriceGuide {
  /** The number of prices compared. With fewer than 3 the other fields are null. */
  count: number;
  low: number | null;
  high: number | null;
  median: number | null;
}

/** The median price of similar listings, and the range without the cheapest and most expensive quarter. */
export function priceGuide(
  items: readonly ListingRecord[],
  sub: number,
  city?: ListingRecord['city'],
  exclude?: number,
): PriceGuide {
  const prices = items
    .filter(
      (item) =>
        item.id !== exclude &&
        item.status === 'active' &&
        item.sub_id === sub &&
        (!city || item.city === city),
    )
    .flatMap(({ price = 0 }) => (price > 0 ? [price] : []))
    .sort((a, b) => a - b);
  const count = prices.length;
  const priceAt = (index: number) => (count < 3 ? null : (prices[index] ?? null));
  return {
    count,
    low: priceAt(Math.floor((count - 1) * 0.25)),
    high: priceAt(Math.ceil((count - 1) * 0.75)),
    median: priceAt(Math.floor(count / 2)),
  };
}

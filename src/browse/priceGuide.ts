import type { ListingRecord } from '@/core/wire/listing';

export interface PriceGuide {
  /** How many prices it rests on: below 3 there is nothing to tell. */
  count: number;
  low: number | null;
  high: number | null;
  median: number | null;
}

/** What comparable listings cost: the middle, and where the cheapest and dearest quarters end. */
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
  const at = (place: number) => (count < 3 ? null : (prices[place] ?? null));
  return {
    count,
    low: at(Math.floor((count - 1) * 0.25)),
    high: at(Math.ceil((count - 1) * 0.75)),
    median: at(Math.floor(count / 2)),
  };
}

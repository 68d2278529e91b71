import { flag, listOrThrow, number, oneOf, or, orNull, record, text, type Read } from '@/lib/read';

/** The selling options of a listing. Amounts are whole units of its currency. */
export type ListingOptionsView = Read<typeof readSaleOptions>;
export const readSaleOptions = record({
  cat: text,
  sub: text,
  price: number,
  options: record({
    swap: or(flag, false),
    free: or(flag, false),
    delivery: or(listOrThrow(oneOf('pickup', 'seller', 'shipping')), []),
  }),
  /** `status` is "live" while the auction runs. */
  auction: orNull(record({ status: text, bids_count: or(number, 0) })),
  priceDrop: orNull(
    record({
      enabled: or(flag, false),
      /** The price falls by `pct` percent every `days` days, down to `floor`. */
      pct: number,
      days: number,
      floor: number,
      next_at: text,
    }),
  ),
});

/*
 * Keeps the schedule of automatic price drops in `state.priceDrops`, with `_pricedrop` on the
 * listing as its mark, so both must change together.
 */
import { DAY } from '@/lib/durations';

import type { Listing, State } from '../state';

/** A price that falls every few days, down to `floor`. */
export interface PriceDrop {
  pct: number;
  days: number;
  floor: number;
  nextAt: number;
}

export function startPriceDrop(
  state: State,
  listing: Listing,
  { pct, days, floor }: Omit<PriceDrop, 'nextAt'>,
): void {
  state.priceDrops.set(listing.id, { pct, days, floor, nextAt: state.now() + days * DAY });
  listing.attrs._pricedrop = '1';
}

export function stopPriceDrop(state: State, listing: Listing): void {
  state.priceDrops.delete(listing.id);
  delete listing.attrs._pricedrop;
}

export function dropPrices(state: State): void {
  for (const [id, drop] of state.priceDrops) {
    const listing = state.listings.get(id);
    if (listing?.status !== 'active') continue;
    // Makes up each overdue drop in turn, dated when it was due. At 10% every 3 days with a floor
    // of 850, a price of 1000 falls to 900, then to 850 instead of 810.
    while (drop.nextAt <= state.now() && listing.price > drop.floor) {
      listing.price = Math.max(drop.floor, Math.round(listing.price * (1 - drop.pct / 100)));
      listing.history.push({ at: drop.nextAt, price: listing.price });
      drop.nextAt += drop.days * DAY;
    }
    if (listing.price <= drop.floor) stopPriceDrop(state, listing);
  }
}

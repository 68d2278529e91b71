/*
 * Builds the list of flash deals for one country. Deals come from the commerce view for this
 * visitor, are put in order first, and are then joined with their offers, which supply the title,
 * the regular price and the store. A deal is dropped in that last step if its offer is gone,
 * closed or from another country, or if its store doesn't meet the official filter.
 */
import type { FlashDealItem } from '@/core/wire/shop/lists';
import { commerceOf } from '@/shop/rules/database';
import { isOfferOpen } from '@/shop/rules/sales';
import { commerceView } from '@/shop/rules/view';

import type { Account, State } from '../state';
import { visitorContext } from './product';

/** A country's flash deals: the running ones by their end, then the upcoming ones by their start. */
export function flashDeals(
  state: State,
  viewer: Account | null,
  country: string,
  officialOnly: boolean,
): FlashDealItem[] {
  const { studio } = state;
  const context = visitorContext(state, viewer);
  const { official } = commerceOf(studio);
  const deals = commerceView(studio, context).deals.filter(
    ({ active, ends }) => active && ends > context.now,
  );
  const running = deals
    .filter(({ live }) => live)
    .sort((a, b) => Date.parse(a.ends) - Date.parse(b.ends));
  const upcoming = deals
    .filter(({ live }) => !live)
    .sort((a, b) => Date.parse(a.starts) - Date.parse(b.starts));
  // Returning an empty array drops a deal without disturbing the order set above.
  return [...running, ...upcoming].flatMap((deal) => {
    const offer = studio.offers.find(({ id }) => id === deal.offer);
    if (!offer || offer.country !== country || !isOfferOpen(offer, context.now)) return [];
    const store = {
      name: offer.sellerName,
      official: offer.company !== undefined && offer.company in official,
    };
    if (officialOnly && !store.official) return [];
    const { product, title, image, price, currency, stock } = offer;
    // `percent` is the discount rounded to a whole number: a deal at 75 on a price of 100 gives
    // 25.
    return {
      id: deal.id,
      product,
      title,
      image,
      dealPrice: deal.price,
      price,
      currency,
      percent: Math.round((1 - deal.price / price) * 100),
      starts: deal.starts,
      ends: deal.ends,
      live: deal.live,
      remaining: deal.remaining,
      sold: deal.sold,
      stock,
      perBuyer: deal.perBuyer,
      store,
    };
  });
}

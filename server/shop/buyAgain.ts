import { isOwnStore } from '@/core/companies';
import type { BuyAgainItem } from '@/core/wire/shop/lists';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { commerceUnit } from '@/shop/rules/prices';
import { isLive, isOnSale } from '@/shop/rules/sales';

import type { Account, State } from '../state';
import { visitorContext } from './product';

/** The offers that the member bought. The cheapest offer of the same product replaces one that is gone. */
export function boughtBefore(state: State, me: Account): BuyAgainItem[] {
  const { orders, offers, carts, companies } = state.studio;
  const context = visitorContext(state, me);
  const lines = orders
    .filter((order) => order.buyer === me.id && isLive(order))
    .sort((a, b) => (a.at < b.at ? 1 : -1))
    .flatMap((order) => order.lines.map((line) => ({ at: order.at, line })));

  const canBuy = (offer: CatalogOffer) =>
    isOnSale(offer, context.now) && offer.stock > 0 && !isOwnStore(companies, offer, me.id);
  const unitOf = (offer: CatalogOffer) => commerceUnit(state.studio, offer, context, 1);
  const cheapestOf = (product: string, country: string) =>
    offers
      .filter((offer) => offer.product === product && offer.country === country && canBuy(offer))
      .sort((a, b) => unitOf(a) - unitOf(b))[0];

  return [...new Set(lines.map(({ line }) => line.offer))].map((id) => {
    const own = lines.filter(({ line }) => line.offer === id);
    const { at, line } = own[0]!;
    const before = offers.find((offer) => offer.id === id);
    const isStillSold = before !== undefined && canBuy(before);
    const now = isStillSold ? before : cheapestOf(line.product, before?.country ?? me.market);
    const quantity = Math.min(line.quantity, now?.stock ?? 0);
    return {
      offer: id,
      offerNow: now?.id ?? id,
      sameOffer: !now || now.id === id,
      seller: now?.sellerName ?? '',
      product: line.product,
      image: (now ?? before)?.image ?? '',
      title: line.title,
      variant: now?.variant ?? line.variant,
      last: at,
      times: own.length,
      quantity: line.quantity,
      available: now !== undefined,
      price: now ? commerceUnit(state.studio, now, context, quantity) : 0,
      regular: now?.price ?? 0,
      currency: now?.currency ?? before?.currency ?? 'EGP',
      stock: now?.stock ?? 0,
      inCart: carts[me.id]?.find((one) => one.offer === now?.id)?.quantity ?? 0,
    };
  });
}

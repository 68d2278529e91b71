/*
 * Lists what a member can order again, with one entry for each offer they bought, latest purchase
 * first. It flattens the member's counted orders into purchases, groups them by offer, and pairs
 * each group with an offer that can be bought now: the same one if possible, else the cheapest for
 * that product in the same country. Prices depend on the visitor context made once at the start.
 */
import { isOwnStore } from '@/core/companies';
import type { BuyAgainItem } from '@/core/wire/shop/lists';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { commerceUnit } from '@/shop/rules/prices';
import { stillCounts, isOfferOpen } from '@/shop/rules/sales';

import type { Account, State } from '../state';
import { visitorContext } from './product';

/** The offers that the member bought. The cheapest offer of the same product replaces one that is gone. */
export function buyAgainItems(state: State, me: Account): BuyAgainItem[] {
  const { orders, offers, carts, companies } = state.studio;
  const context = visitorContext(state, me);
  // Sorting newest first matters twice below: the first purchase of an offer is its latest, and
  // the `Set` keeps that order for the reply.
  const purchases = orders
    .filter((order) => order.buyer === me.id && stillCounts(order))
    .sort((a, b) => (a.at < b.at ? 1 : -1))
    .flatMap((order) => order.lines.map((line) => ({ at: order.at, line })));

  // The member's own store is excluded, both for the original offer and for replacements.
  const canBuy = (offer: CatalogOffer) =>
    isOfferOpen(offer, context.now) && offer.stock > 0 && !isOwnStore(companies, offer, me.id);
  const priceOf = (offer: CatalogOffer) => commerceUnit(state.studio, offer, context, 1);
  // Compares the price of a single unit in this visitor's context. Gives undefined if nothing can
  // be bought.
  const cheapestOf = (productId: string, country: string) =>
    offers
      .filter((offer) => offer.product === productId && offer.country === country && canBuy(offer))
      .sort((a, b) => priceOf(a) - priceOf(b))[0];

  return [...new Set(purchases.map(({ line }) => line.offer))].map((id) => {
    const offerPurchases = purchases.filter(({ line }) => line.offer === id);
    const { at, line } = offerPurchases[0]!;
    const boughtOffer = offers.find((offer) => offer.id === id);
    const isStillSold = boughtOffer !== undefined && canBuy(boughtOffer);
    const currentOffer = isStillSold
      ? boughtOffer
      : cheapestOf(line.product, boughtOffer?.country ?? me.market);
    // Someone who bought 5 of an offer with 3 left sees the price for 3, while `quantity` in the
    // reply stays 5. Without a current offer the price is 0.
    const quantity = Math.min(line.quantity, currentOffer?.stock ?? 0);
    return {
      offer: id,
      offerNow: currentOffer?.id ?? id,
      sameOffer: !currentOffer || currentOffer.id === id,
      seller: currentOffer?.sellerName ?? '',
      product: line.product,
      image: (currentOffer ?? boughtOffer)?.image ?? '',
      title: line.title,
      variant: currentOffer?.variant ?? line.variant,
      last: at,
      times: offerPurchases.length,
      quantity: line.quantity,
      available: currentOffer !== undefined,
      price: currentOffer ? commerceUnit(state.studio, currentOffer, context, quantity) : 0,
      regular: currentOffer?.price ?? 0,
      currency: currentOffer?.currency ?? boughtOffer?.currency ?? 'EGP',
      stock: currentOffer?.stock ?? 0,
      inCart: carts[me.id]?.find((cartLine) => cartLine.offer === currentOffer?.id)?.quantity ?? 0,
    };
  });
}

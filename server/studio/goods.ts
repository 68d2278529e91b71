import { STOCK, standsFor } from '@/core/companies';
import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import { commerceUnit } from '@/shop/rules/prices';
import { isOnSale } from '@/shop/rules/sales';
import { sellerShipping } from '@/shop/rules/shipping';

import type { Desk, Family } from './family';
import { contextOf } from './shopRules';

/** What the catalogue sells, and what the member sells there. */
export const goods: Family = {
  actions: {},

  about(desk) {
    const { db, me, now } = desk;
    const mine = (offer: CatalogOffer) => standsFor(db.companies, offer, me.id, STOCK);
    const personal = desk.state.interests.get(me.id)?.personal ?? false;
    return {
      products: personal ? favouritesFirst(desk) : db.products,
      offers: db.offers
        .filter((offer) => isOnSale(offer, now) || mine(offer))
        // What it costs its seller is nobody's business.
        .map((offer) => ({ ...offer, cost: undefined, shipping: shippingOf(desk, offer) })),
      inventory: db.offers.filter(mine),
      discovery: { personal },
    };
  },
};

/** What a piece of it takes to reach the member: a store's rules count before the offer's own sum. */
function shippingOf(desk: Desk, offer: CatalogOffer): number {
  const { db, me } = desk;
  const unit = commerceUnit(db, offer, contextOf(desk), 1);
  return sellerShipping(db, offer.seller, offer.company, [offer], unit, {}, me.id);
}

/** First what the member cares for: a saved category, a seller they follow. */
function favouritesFirst({ state, db, me }: Desk): CatalogProduct[] {
  const categories: readonly string[] = state.interests.get(me.id)?.categories ?? [];
  const follows = state.follows.get(me.id) ?? new Set();
  const followed = new Set(
    db.offers.filter(({ seller }) => follows.has(seller)).map(({ product }) => product),
  );
  const isLiked = ({ id, category }: CatalogProduct) =>
    categories.includes(category) || followed.has(id);
  return [...db.products.filter(isLiked), ...db.products.filter((product) => !isLiked(product))];
}

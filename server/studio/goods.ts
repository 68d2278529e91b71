import { STOCK, standsFor } from '@/core/companies';
import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import { isOnSale } from '@/shop/rules/sales';

import type { Desk, Family } from './family';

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
        .map((offer) => ({ ...offer, cost: undefined })),
      inventory: db.offers.filter(mine),
      discovery: { personal },
    };
  },
};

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

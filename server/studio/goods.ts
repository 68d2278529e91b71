import { mayActFor, STOCK_ROLES } from '@/core/companies';
import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import { commerceUnit } from '@/shop/rules/prices';
import { isOfferOpen } from '@/shop/rules/sales';
import { sellerShipping } from '@/shop/rules/shipping';

import type { Context, StudioPart } from './part';
import { ruleContextOf } from './shopRules';

/** The catalogue's products and offers, and the member's inventory. */
export const goods: StudioPart = {
  actions: {},

  dataFor(context) {
    const { db, me, now } = context;
    const isMine = (offer: CatalogOffer) => mayActFor(db.companies, offer, me.id, STOCK_ROLES);
    const isPersonal = context.state.interests.get(me.id)?.personal ?? false;
    return {
      products: isPersonal ? favouritesFirst(context) : db.products,
      offers: db.offers
        .filter((offer) => isOfferOpen(offer, now) || isMine(offer))
        // Buyers must not see what an offer costs its seller.
        .map((offer) => ({ ...offer, cost: undefined, shipping: shippingFee(context, offer) })),
      inventory: db.offers.filter(isMine),
      discovery: { personal: isPersonal },
    };
  },
};

/** The shipping fee for one piece. A store's rules take precedence over the offer's own fee. */
function shippingFee(context: Context, offer: CatalogOffer): number {
  const { db, me } = context;
  const unitPrice = commerceUnit(db, offer, ruleContextOf(context), 1);
  // The fee is then for the governorate of the member's cart.
  const noGovernorate = {};
  return sellerShipping(db, offer.seller, offer.company, [offer], unitPrice, noGovernorate, me.id);
}

/** Products of the member's favourite categories and followed sellers come first. */
function favouritesFirst({ state, db, me }: Context): CatalogProduct[] {
  const categories: readonly string[] = state.interests.get(me.id)?.categories ?? [];
  const follows = state.follows.get(me.id) ?? new Set();
  const followedProducts = new Set(
    db.offers.filter(({ seller }) => follows.has(seller)).map(({ product }) => product),
  );
  const isLiked = ({ id, category }: CatalogProduct) =>
    categories.includes(category) || followedProducts.has(id);
  return [...db.products.filter(isLiked), ...db.products.filter((product) => !isLiked(product))];
}

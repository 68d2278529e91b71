import { sellsFor } from '@/core/companies';
import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import { numberOf } from '@/lib/digits';
import { groupPrice } from '@/shop/rules/prices';
import { isOnSale } from '@/shop/rules/sales';

import { refuse } from '../http';
import { groupPricesOf } from '../shop/groups';
import type { Desk, Family } from './family';
import { contextOf } from './shopRules';
import { specialPrice } from './team/specials';
import { agreedPrice } from './team/threads';

const MOST_LINES = 50;

/** The member's cart. */
export const cart: Family = {
  actions: {
    'cart.set': (desk, { offer, quantity: sent }) => {
      const quantity = numberOf(sent);
      if (!Number.isSafeInteger(quantity) || quantity < 0) refuse(400, 'اكتب الكمية بالأرقام.');
      setLine(desk, offer, quantity);
    },
  },

  about: (desk) => ({
    cart: (desk.db.carts[desk.me.id] ?? []).map((line) => ({
      ...line,
      ownPrice: ownPrice(desk, line),
    })),
  }),
};

/**
 * The lowest price for this shopper alone: agreed with the store, for an offer in their list, or for a group.
 */
export function ownPrice(desk: Desk, { offer, quantity }: CartLine): number | undefined {
  const prices = [
    agreedPrice(desk, offer, quantity),
    specialPrice(desk, offer),
    wonPrice(desk, offer, quantity),
  ];
  const known = prices.filter((price) => price !== undefined);
  return known.length ? Math.min(...known) : undefined;
}

function wonPrice(desk: Desk, id: string, quantity: number): number | undefined {
  const group = groupPricesOf(desk.db, desk.me.id, desk.now);
  const offer = group.includes(id) && desk.db.offers.find((one) => one.id === id);
  return offer
    ? groupPrice(desk.db, offer, { ...contextOf(desk), commerce: { group } }, quantity)
    : undefined;
}

/** Adds pieces to those that are already in the cart. */
export function putInCart(desk: Desk, offer: string, more: number): void {
  const held = desk.db.carts[desk.me.id]?.find((line) => line.offer === offer)?.quantity ?? 0;
  setLine(desk, offer, held + more);
}

function setLine(desk: Desk, id: unknown, quantity: number): void {
  const { db, me } = desk;
  const lines = (db.carts[me.id] ??= []);
  const at = lines.findIndex((line) => line.offer === id);
  // An offer that is no longer on sale can still be removed.
  if (quantity === 0) {
    if (at >= 0) lines.splice(at, 1);
    return;
  }
  const offer = db.offers.find((one) => one.id === id) ?? refuse(404, 'العرض غير موجود.');
  mayBuy(desk, offer, quantity);
  if (lines.some((line) => countryOf(desk, line.offer) !== offer.country)) {
    refuse(409, 'أكمل طلب السوق الحالي قبل تغيير البلد.');
  }
  if (at >= 0) lines[at]!.quantity = quantity;
  else if (lines.length >= MOST_LINES) refuse(409, `السلة تتسع لـ${MOST_LINES} منتجًا.`);
  else lines.push({ offer: offer.id, quantity });
}

/** Refuses offers that aren't available, and the member's own. */
export function mayBuy({ db, me, now }: Desk, offer: CatalogOffer, quantity: number): void {
  if (sellsFor(db.companies, offer, me.id)) refuse(403, 'لا يمكنك الشراء من متجرك.');
  if (!isOnSale(offer, now)) refuse(409, `«${offer.title}» لم يعد معروضًا.`);
  if (offer.stock < quantity) {
    refuse(409, offer.stock ? `المتاح الآن ${offer.stock} فقط.` : `نفدت كمية «${offer.title}».`);
  }
}

const countryOf = ({ db }: Desk, id: string) => db.offers.find((offer) => offer.id === id)?.country;

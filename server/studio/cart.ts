/*
 * Keeps each member's cart as lines of an offer id and a quantity, and works out the member's own
 * price for each line when the cart is read. Setting a quantity and adding pieces both end in
 * `setLine`, which keeps one line per offer, one country per cart and the limit on lines. Because
 * own prices aren't stored with the line, they follow changes to agreements, lists and groups at
 * the next read.
 */
import { isOwnStore } from '@/core/companies';
import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import { numberOf } from '@/lib/digits';
import { groupPrice } from '@/shop/rules/prices';
import { isOfferOpen } from '@/shop/rules/sales';

import { refuse } from '../http';
import { offerIdsAtGroupPrice } from '../shop/groups';
import type { Context, StudioPart } from './part';
import { ruleContextOf } from './shopRules';
import { specialPrice } from './team/specialPrices';
import { agreedPrice } from './team/threads';

const MAX_LINES = 50;

export const cart: StudioPart = {
  actions: {
    'cart.set': (context, { offer, quantity: input }) => {
      const quantity = numberOf(input);
      // 0 has to pass, because that is how a line is removed. The integer test also turns away NaN
      // and fractions.
      if (!Number.isSafeInteger(quantity) || quantity < 0) refuse(400, 'اكتب الكمية بالأرقام.');
      setLine(context, offer, quantity);
    },
  },

  dataFor: (context) => ({
    cart: (context.db.carts[context.me.id] ?? []).map((line) => ({
      ...line,
      ownPrice: ownPrice(context, line),
    })),
  }),
};

/** The shopper's own price: agreed with the store, for an offer in their lists, or for a buying group. */
export function ownPrice(context: Context, { offer, quantity }: CartLine): number | undefined {
  const prices = [
    agreedPrice(context, offer, quantity),
    specialPrice(context, offer),
    ownGroupPrice(context, offer, quantity),
  ];
  const applicable = prices.filter((price) => price !== undefined);
  // Own prices don't add up, the lowest one applies: 900 and 850 give 850. The empty list needs
  // its own case, since Math.min without arguments is Infinity.
  return applicable.length ? Math.min(...applicable) : undefined;
}

function ownGroupPrice(context: Context, id: string, quantity: number): number | undefined {
  const { db, me, now } = context;
  const groupOfferIds = offerIdsAtGroupPrice(db, me.id, now);
  const offer = db.offers.find((offer) => offer.id === id);
  if (!offer || !groupOfferIds.includes(id)) return undefined;
  // The object replaces the `commerce` of the rule context, so from there `groupPrice` sees only
  // the group's offers.
  return groupPrice(
    db,
    offer,
    { ...ruleContextOf(context), commerce: { group: groupOfferIds } },
    quantity,
  );
}

/** Adds pieces to those that are already in the cart. */
export function putInCart(context: Context, offerId: string, quantity: number): void {
  const oldQuantity =
    context.db.carts[context.me.id]?.find((line) => line.offer === offerId)?.quantity ?? 0;
  // Passing on the sum makes the stock check cover all pieces: 3 in the cart and 2 more are
  // checked as 5.
  setLine(context, offerId, oldQuantity + quantity);
}

function setLine(context: Context, offerId: unknown, quantity: number): void {
  const { db, me } = context;
  const lines = (db.carts[me.id] ??= []);
  const index = lines.findIndex((line) => line.offer === offerId);
  // An offer that is no longer on sale can still be removed.
  if (quantity === 0) {
    if (index >= 0) lines.splice(index, 1);
    return;
  }
  const offer = db.offers.find((offer) => offer.id === offerId) ?? refuse(404, 'العرض غير موجود.');
  // Runs for an existing line too, so even lowering a quantity needs an offer that is still open;
  // only removal gets by without it.
  refuseUnavailable(context, offer, quantity);
  // An empty cart takes an offer from any country, and the first line then fixes the country for
  // the rest.
  if (lines.some((line) => countryOf(context, line.offer) !== offer.country)) {
    refuse(409, 'أكمل طلب السوق الحالي قبل تغيير البلد.');
  }
  // Returns before the limit is checked, so quantities can still change in a full cart.
  if (index >= 0) {
    lines[index]!.quantity = quantity;
    return;
  }
  if (lines.length >= MAX_LINES) {
    refuse(409, `في سلتك ${MAX_LINES} منتجًا، وهو الحد الأقصى. أزل منتجًا لتضيف آخر.`);
  }
  lines.push({ offer: offer.id, quantity });
}

/** Refuses offers that aren't available, and the member's own. */
export function refuseUnavailable(
  { db, me, now }: Context,
  offer: CatalogOffer,
  quantity: number,
): void {
  if (isOwnStore(db.companies, offer, me.id)) refuse(403, 'لا يمكنك الشراء من متجرك.');
  if (!isOfferOpen(offer, now)) refuse(409, `«${offer.title}» لم يعد معروضًا.`);
  if (offer.stock < quantity) {
    // With 4 left and 6 wanted, the message names the 4; with none left it says that the offer is
    // sold out.
    refuse(409, offer.stock ? `المتاح الآن ${offer.stock} فقط.` : `نفدت كمية «${offer.title}».`);
  }
}

const countryOf = ({ db }: Context, id: string) =>
  db.offers.find((offer) => offer.id === id)?.country;

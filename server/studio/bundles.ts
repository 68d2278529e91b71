/*
 * Lets managers save and pause bundles of offers sold together at a percentage off, and finds the
 * bundle that saves most on an order. `itemsIn` makes sure at saving that the offers share a
 * store, country and currency, so `bestBundle` needs to compare only the bundle's own store and
 * currency with the order's. Putting a bundle into the cart adds ordinary lines without a link to
 * the bundle, which is why `bestBundle` has to find the whole sets among the lines again.
 */
import { MANAGER_ROLES, mayActFor } from '@/core/companies';
import type { GrowthBundle } from '@/core/wire/studio/growth';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { isRecord } from '@/lib/collections';
import { bestLook } from '@/shop/rules/prices';
import { isOfferOpen, isRunning } from '@/shop/rules/sales';
import { isSameStore, type Store } from '@/shop/rules/stores';

import { refuse } from '../http';
import { putInCart } from './cart';
import type { ShopDatabase } from './database';
import { numberIn, periodIn, titleIn } from './growthInput';
import type { Act, Context } from './part';

export type Bundle = GrowthBundle & Store & { id: string; currency: string; country: string };

export const bundleActions: Record<string, Act> = {
  'growth.bundle.save'(context, input) {
    const { db, now, newId } = context;
    const title = titleIn(input);
    const period = periodIn(input, now);
    const content = { id: newId(), title, ...itemsIn(context, input.offers) };
    db.bundles.unshift({
      ...content,
      ...period,
      percent: numberIn(input.percent, 1, 30),
      active: true,
    });
  },
  'growth.bundle.pause'({ db, me }, { id, active }) {
    const bundle = db.bundles.find((bundle) => bundle.id === id);
    if (!bundle || !mayActFor(db.companies, bundle, me.id, MANAGER_ROLES)) {
      return refuse(404, 'الحزمة غير متاحة.');
    }
    // Only a literal true resumes the bundle; a missing or different value pauses it.
    bundle.active = active === true;
  },
  'growth.bundle.cart'(context, { id }) {
    // Looking in the public list refuses a bundle that isn't running, or that lacks stock for one
    // set, before any line of the cart changes.
    const bundle = publicBundles(context).find((bundle) => bundle.id === id);
    if (!bundle) return refuse(409, 'الحزمة غير متاحة.');
    // The quantities are added to what is in the cart: with 1 piece there and 2 in the bundle, the
    // line becomes 3, and the stock is checked for all 3.
    for (const { id: offerId, quantity } of bundle.offers) putInCart(context, offerId, quantity);
  },
};

/**
 * One offer that is gone, closed or short of stock for a single set hides the whole bundle.
 */
export const publicBundles = ({ db, now }: Pick<Context, 'db' | 'now'>): Bundle[] =>
  db.bundles.filter(
    (bundle) =>
      isRunning(bundle, now) &&
      bundle.offers.every(({ id, quantity }) => {
        const offer = db.offers.find((offer) => offer.id === id);
        return offer && isOfferOpen(offer, now) && offer.stock >= quantity;
      }),
  );

/**
 * The bundle with the highest discount on these lines. Undefined unless it saves more than the store's best
 * look, since only one discount applies. Pieces that don't belong to a whole bundle cost the usual price.
 */
export function bestBundle(
  db: ShopDatabase,
  now: string,
  order: Pick<CommerceOrder, 'seller' | 'company' | 'currency' | 'lines'>,
): { id: string; discount: number } | undefined {
  const lineOf = (offerId: string) => order.lines.find((line) => line.offer === offerId);
  const savings = db.bundles
    .filter(
      (bundle) =>
        isRunning(bundle, now) && bundle.currency === order.currency && isSameStore(bundle, order),
    )
    .map(({ id, percent, offers }) => {
      // The scarcest item decides how many whole sets there are. If a set takes 2 of A and 1 of B,
      // then 5 of A and 3 of B give min(2, 3) = 2 sets. An offer that isn't ordered counts as 0
      // pieces, so the bundle saves nothing.
      const setCount = Math.min(
        ...offers.map((item) => Math.floor((lineOf(item.id)?.quantity ?? 0) / item.quantity)),
      );
      // The price of one set at the order's own unit prices. With A at 1000 and B at 500 the set
      // above costs 2500, so two sets at 10 percent save 500.
      const price = offers.reduce(
        (sum, item) => sum + (lineOf(item.id)?.unit ?? 0) * item.quantity,
        0,
      );
      return { id, discount: Math.floor((price * setCount * percent) / 100) };
    })
    .sort((a, b) => b.discount - a.discount);
  const [best] = savings;
  // `best` is undefined when no bundle fits the order. On a tie the look wins, and where there is
  // no look a bundle that saves 0 is dropped.
  return best && best.discount > (bestLook(db, order)?.discount ?? 0) ? best : undefined;
}

function itemsIn(
  { db, me }: Context,
  input: unknown,
): Pick<Bundle, 'offers' | 'seller' | 'company' | 'currency' | 'country'> {
  if (!Array.isArray(input) || input.length < 2 || input.length > 8) {
    return refuse(400, 'اختر من 2 إلى 8 منتجات للحزمة.');
  }
  const items = input.map((item: unknown) => {
    // An entry that isn't an object is read as an empty one, so its id is undefined and the search
    // below refuses it.
    const { id, quantity } = isRecord(item) ? item : {};
    const offer = db.offers.find((offer) => offer.id === id) ?? refuse(400, 'منتج غير صالح.');
    if (!mayActFor(db.companies, offer, me.id, MANAGER_ROLES)) {
      refuse(403, 'لا تملك صلاحية إدارة هذا العرض.');
    }
    return { offer, quantity: numberIn(quantity, 1, 1_000_000) };
  });
  // `bestBundle` looks up the full order line for each item, so an offer listed twice would have
  // the same pieces counted twice.
  if (new Set(items.map(({ offer }) => offer.id)).size < items.length) {
    refuse(400, 'لا تكرر المنتج داخل الحزمة.');
  }
  // The length check above guarantees a first item. Its store, currency and country become the
  // bundle's, and the others are measured against them.
  const { seller, company, currency, country } = items[0]!.offer;
  const belongTogether = items.every(
    ({ offer }) =>
      isSameStore(offer, { seller, company }) &&
      offer.currency === currency &&
      offer.country === country,
  );
  if (!belongTogether) {
    refuse(400, 'منتجات الحزمة يجب أن تتبع البائع والمتجر والسوق والعملة نفسها.');
  }
  const offers = items.map(({ offer, quantity }) => ({ id: offer.id, quantity }));
  return { offers, seller, company, currency, country };
}

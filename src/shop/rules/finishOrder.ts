/*
 * Completes an order whose lines already have prices: it works out deals, services, gift wrapping,
 * pickup or delivery, discounts and points, and writes the result into the order. Each helper
 * calculates one part and returns it, or refuses the order by throwing. The order and the database
 * are assigned only after all these parts are known, so a refusal leaves both as they were. Money
 * follows a fixed path, because the points depend on what the goods cost after all discounts.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CartOptions, StoreRules } from '@/core/wire/studio/commerce';
import type { CommerceOrder, OrderCommerceBlock, OrderLine } from '@/core/wire/studio/orders';
import { deny } from '@/lib/deny';
import { sum } from '@/lib/figures';

import { pickupFor } from './branches';
import { eveningOf } from './cairo';
import { commerceOf, writeCommerce, type RuleContext, type StudioDatabase } from './database';
import type { Body } from './input';
import { POINT_VALUE, REDEEM_MAX, REDEEM_MAX_PERCENT, REDEEM_MIN } from './loyalty';
import { bestLook, groupPrice, usableDeal } from './prices';
import { promiseFor } from './promise';
import { destination } from './shipping';
import { bookSlot, isInSlot, slotUsed } from './slots';
import { metaFor, rulesFor, sellerKey } from './stores';

/**
 * Adds extras and the total to an order whose lines are priced, or throws if it can't be placed. All orders of
 * a checkout share slots and points, so the earlier ones count, too. A pickup order reduces the branch's stock:
 * pass a copy, `{ ...database }`, and keep it only once all orders of the checkout have passed.
 */
export function finishCommerceOrder(
  database: StudioDatabase,
  order: CommerceOrder,
  body: Body,
  context: RuleContext,
  offers: readonly CatalogOffer[],
  earlierOrders: readonly CommerceOrder[] = [],
): void {
  const { actor } = context;
  const options = commerceOf(database).cart[actor.id] ?? {};
  const rules = rulesFor(database, order.seller, order.company);
  const governorate = destination(database, body, actor.id);
  const isShipped = order.method === 'shipping';

  // The marked lines are kept aside until the end, as a later step may still refuse the order.
  const applied = appliedDeals(database, order, context, offers);
  if (isShipped && !governorate && needsGovernorate(order, rules)) {
    deny('اختر محافظة التوصيل لحساب الشحن لدى هذا البائع.');
  }
  const addons = addonsOf(database, order, options);
  const gift = giftOf(options, rules);
  const key = sellerKey(order.seller, order.company);
  // This checks the branch and calculates its new stock, which is written further down.
  const pickup =
    order.method === 'pickup'
      ? pickupFor(database, order, offers, options.branches?.[key])
      : undefined;
  const delivery = isShipped
    ? deliveryOf(database, order, context, offers, earlierOrders, governorate)
    : undefined;

  // The discount for a set isn't combined with a coupon or a bundle.
  const look = order.coupon || order.bundle ? undefined : bestLook(database, order);
  const subscription = subscriptionOf(database, order, context);
  const goodsTotal = sum(order.lines.map(({ total }) => total));
  const savings = order.discount + (look?.discount ?? 0) + subscription.subscribeSaving;
  // Savings can add up to more than the goods cost. The cap keeps them from paying for shipping or
  // services.
  const discount = Math.min(goodsTotal, savings);
  const extrasTotal = sum(addons.map(({ total }) => total)) + (gift?.fee ?? 0);
  // Points pay for goods only, so shipping and extras don't raise the number that can be used.
  const points = pointsFor(order, goodsTotal - discount, options, context, earlierOrders);
  const pointsValue = points * POINT_VALUE;

  // The savings of the set and the subscription are stored uncapped here, so together they can
  // exceed the order's discount.
  const commerce: OrderCommerceBlock = {
    request: String(body.requestId ?? ''),
    governorate,
    deals: applied.deals,
    group: applied.group,
    addons,
    lookDiscount: look?.discount ?? 0,
    look: look?.id,
    ...subscription,
    points,
    pointsValue,
    extras: extrasTotal,
    gift,
    branch: pickup?.branch,
    promise: delivery?.promise,
    slot: delivery?.slot,
  };
  // The first change to the database. All checks have passed by now.
  if (pickup) writeCommerce(database, { meta: pickup.meta });
  order.lines = applied.lines;
  order.discount = discount;
  // For example, 40,000 for goods + 500 shipping - 5000 discount + 3250 extras - 3000 in points =
  // 35,750. The value of the points stays out of the discount, and dueBack subtracts both when it
  // splits a refund.
  order.total = goodsTotal + order.shipping - discount + extrasTotal - pointsValue;
  order.commerce = commerce;
  // A store without delivery rules promises no day, unless a slot is booked.
  const promisesDay = rules?.delivery || delivery?.slot;
  if (delivery && promisesDay) {
    order.deliveryEstimate = eveningOf(delivery.promise.date);
    order.promisedAt = order.deliveryEstimate;
  }
}

/** Marks the lines to which a flash deal applies, and lists the offers with a group price. */
function appliedDeals(
  database: StudioDatabase,
  order: CommerceOrder,
  context: RuleContext,
  offers: readonly CatalogOffer[],
): { lines: OrderLine[]; deals: string[]; group: string[] } {
  // Two lines can use the same deal, which is listed once.
  const deals = new Set<string>();
  const group: string[] = [];
  const lines = order.lines.map((line) => {
    const offer = offers.find(({ id }) => id === line.offer);
    if (!offer) return line;
    const deal = usableDeal(database, offer, context, line.quantity);
    const price = groupPrice(database, offer, context, line.quantity);
    // Without a deal, any group price counts as cheaper. At equal prices the deal applies.
    const isGroupCheaper = price !== undefined && price < (deal?.price ?? Infinity);
    if (isGroupCheaper) {
      group.push(offer.id);
      return line;
    }
    if (!deal) return line;
    deals.add(deal.id);
    return { ...line, deal: deal.id };
  });
  return { lines, deals: [...deals], group };
}

/**
 * A fee of 0 alone doesn't prove that shipping is free, since a governorate's own fee can be 0. It
 * counts only if the store has a value from which shipping is free.
 */
function needsGovernorate({ shipping: fee }: CommerceOrder, rules?: StoreRules): boolean {
  const { mode, freeAbove = 0 } = rules?.shipping ?? {};
  const isFree = freeAbove > 0 && fee === 0;
  return mode === 'governorate' && !isFree;
}

function addonsOf(
  database: StudioDatabase,
  { lines, method }: CommerceOrder,
  options: CartOptions,
): OrderCommerceBlock['addons'] {
  // The cart's services can belong to offers in another order of the checkout. Skipping those
  // first keeps them from blocking this order if it is for pickup.
  return Object.entries(options.addons ?? {}).flatMap(([offer, kinds]) => {
    const line = lines.find((line) => line.offer === offer);
    if (!line || !kinds.length) return [];
    if (method !== 'shipping') deny('التركيب ورفع الجهاز القديم متاحان مع التوصيل فقط.');
    return kinds.map((kind) => {
      // A fee of 0 is a free service. Only a missing fee means that the seller doesn't offer it.
      const fee =
        metaFor(database, offer)?.[kind] ??
        deny('إحدى الإضافات لم تعد متاحة لهذا المنتج؛ راجع خيارات الطلب.');
      return { offer, kind, quantity: line.quantity, fee, total: fee * line.quantity };
    });
  });
}

/**
 * A gift with a message survives even if the store can't wrap it, and the flag records that
 * wrapping was wanted. A wrapping fee of 0 still counts as wrapped.
 */
function giftOf({ gift }: CartOptions, rules?: StoreRules): OrderCommerceBlock['gift'] {
  if (!gift || !(gift.wrap || gift.message)) return undefined;
  const fee = gift.wrap ? rules?.giftWrap : undefined;
  const isWrapped = fee !== undefined;
  return {
    wrap: isWrapped,
    fee: fee ?? 0,
    message: gift.message,
    to: gift.to,
    hidePrices: gift.hidePrices,
    wrapUnavailable: gift.wrap && !isWrapped ? true : undefined,
  };
}

function deliveryOf(
  database: StudioDatabase,
  order: CommerceOrder,
  { actor, now }: RuleContext,
  offers: readonly CatalogOffer[],
  earlierOrders: readonly CommerceOrder[],
  governorate: string | undefined,
): { promise: NonNullable<OrderCommerceBlock['promise']>; slot?: OrderCommerceBlock['slot'] } {
  const { seller, company, lines, carrier } = order;
  const { date, basis } = promiseFor(
    database,
    seller,
    company,
    offers,
    lines,
    governorate,
    now,
    carrier,
  );
  const slots = rulesFor(database, seller, company)?.slots ?? [];
  const isBulky = lines.some(({ offer }) => metaFor(database, offer)?.bulky);
  // Slots matter only for bulky goods in a store that has some. Other orders get the calculated
  // day.
  if (!isBulky || !slots.length) return { promise: { date, basis, governorate } };

  const key = sellerKey(seller, company);
  const chosenSlot = commerceOf(database).cart[actor.id]?.slots?.[key];
  // Earlier orders of this checkout aren't in the database yet, so they are added to the stored
  // bookings.
  const countBookings = (id: string, day: string) => {
    const fromThisCheckout = earlierOrders.filter((earlier) => isInSlot(earlier, id, day)).length;
    return slotUsed(database, key, id, day) + fromThisCheckout;
  };
  // The calculated day is the earliest that can be booked, and the booked day then replaces it in
  // the promise.
  const slot = bookSlot(slots, chosenSlot, date, countBookings);
  return { promise: { date: slot.date, basis: 'slot', governorate }, slot };
}

/** The discount of an order that a subscription has placed. */
function subscriptionOf(
  { recurring }: StudioDatabase,
  { lines }: CommerceOrder,
  { actor, commerce }: RuleContext,
): Pick<OrderCommerceBlock, 'subscription' | 'subscribeSaving'> {
  // The user has to match too, so nobody gets a discount with the id of someone else's recurring
  // order.
  const subscription = recurring.find(
    ({ id, user }) => id === commerce?.subscription && user === actor.id,
  );
  const total = lines.find(({ offer }) => offer === subscription?.offer)?.total ?? 0;
  // Rounded down: 15% of 999 gives 149.
  const subscribeSaving = Math.floor((total * (subscription?.auto?.percent ?? 0)) / 100);
  return { subscribeSaving, subscription: subscription?.id };
}

/** The points to use: as many as the shopper wants, within their balance and the limits for an order. */
function pointsFor(
  { currency }: CommerceOrder,
  discountedTotal: number,
  options: CartOptions,
  { commerce }: RuleContext,
  earlierOrders: readonly CommerceOrder[],
): number {
  if (currency !== 'EGP') return 0;
  const used = sum(earlierOrders.map((order) => order.commerce?.points ?? 0));
  // Earlier orders reduce both the wish and the balance. If 300 points are wanted and 240 are
  // used, 60 remain, however many the goods would allow.
  const points = Math.min(
    (options.points ?? 0) - used,
    (commerce?.points ?? 0) - used,
    REDEEM_MAX,
    Math.floor((discountedTotal * REDEEM_MAX_PERCENT) / 100 / POINT_VALUE),
  );
  // Too few points are dropped entirely, which also turns a negative remainder into 0.
  return points >= REDEEM_MIN ? points : 0;
}

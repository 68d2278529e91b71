import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import { clearCommerceCart } from '@/shop/rules/cartOptions';
import { commerceOf, writeCommerce } from '@/shop/rules/database';

import { iso } from '../http';
import { notify } from '../notices';
import { REVIEW_MS } from '../payments/deals';
import { isPastReturn } from '../payments/sales';
import type { State } from '../state';
import { placeOrders } from './checkout';
import { changeShops } from './context';
import { paymentStatusOf } from './orderMoney';
import {
  changeStatus,
  isInStore,
  refundPieces,
  remainingPieces,
  statusBeforeDispute,
} from './orders';
import type { Context } from './part';
import { priceOrders } from './pricing';

const UNPAID = ['failed', 'expired', 'cancelled'];
/** A shipped order counts as delivered this long after the estimated date, even if nobody confirms it. */
const DELIVERY_GRACE_MS = 7 * DAY;

/** Takes the next step of overdue orders, and places the recurring orders that are due. */
export function handleShopDeadlines(state: State): void {
  const now = iso(state.now());
  const { orders, recurring } = state.studio;
  for (const order of orders) {
    const nextStep = dueStepOf(state, order);
    if (nextStep) {
      changeShops(state, order.buyer, (context) => nextStep(context, orderIn(context, order.id)));
    }
  }
  for (const { id, user } of recurring.filter(({ active, next }) => active && next <= now)) {
    changeShops(state, user ?? 0, (context) => renewRecurring(context, id));
  }
  const tomorrow = iso(state.now() + DAY);
  for (const { id, user, next, active, auto } of state.studio.recurring) {
    if (!active || !auto || next > tomorrow || state.studio.announced[id] === next) continue;
    changeShops(state, user ?? 0, (context) => announceRenewal(context, id));
  }
}

/** The function that takes the next step of an overdue order; undefined if the order isn't overdue. */
function dueStepOf(state: State, order: CommerceOrder) {
  const { status, history, seller, expires = '', deliveryEstimate = '' } = order;
  if (status === 'approval' && expires <= iso(state.now())) return cancelUnfinished;
  const paymentStatus = paymentStatusOf(state, state.studio, order) ?? '';
  if (isInStore(order) && UNPAID.includes(paymentStatus)) return cancelUnfinished;

  const since = history.at(-1)!.at;
  if (status === 'disputed') {
    if (!state.accounts.has(seller)) return refundAll;
    const deadline = Date.parse(since) + REVIEW_MS;
    return paymentStatus === 'paid' && deadline <= state.now() ? endComplaint : undefined;
  }
  if (status === 'shipped') {
    const expected = deliveryEstimate > since ? deliveryEstimate : since;
    const deadline = Date.parse(expected) + DELIVERY_GRACE_MS;
    return deadline <= state.now() ? assumeDelivered : undefined;
  }
  return undefined;
}

const orderIn = ({ db }: Context, id: string) => db.orders.find((order) => order.id === id)!;

function assumeDelivered(context: Context, order: CommerceOrder): void {
  changeStatus(context, order, 'delivered');
  notifyMember(
    context,
    order,
    'مرّ موعد وصول طلبك، فاعتبرناه مستلَمًا. إن لم يصلك، فاضغط «مشكلة أو طلب إرجاع» في الطلب',
    'orders',
  );
}

/** Refunds a disputed order whose seller has deleted the account. */
function refundAll(context: Context, order: CommerceOrder): void {
  refundPieces(context, order, remainingPieces(order));
  notifyMember(context, order, 'رُد مبلغ طلبك لأن البائع غادر تافريو', 'orders');
}

/** Ends a dispute that the seller didn't answer: with a refund, unless the seller already had the money. */
function endComplaint(context: Context, order: CommerceOrder): void {
  const statusBefore = statusBeforeDispute(order);
  const disputedAt = Date.parse(order.history.at(-1)!.at);
  if (isPastReturn({ ...order, status: statusBefore }, disputedAt)) {
    changeStatus(context, order, statusBefore);
    return notifyMember(context, order, 'انتهت مهلة النزاع، وبقي المبلغ لدى البائع', 'orders');
  }
  const sellerContext = { ...context, me: context.state.accounts.get(order.seller)! };
  refundPieces(sellerContext, order, remainingPieces(order));
  notifyMember(sellerContext, order, 'رُد مبلغ الصفقة إلى المشتري', 'orders');
}

/** Cancels an order that wasn't paid or approved in time, and puts its goods back into the cart. */
function cancelUnfinished(context: Context, order: CommerceOrder): void {
  changeStatus(context, order, 'cancelled');
  returnToCart(context, order);
  notifyMember(context, order, 'أُلغي طلب لم يكتمل دفعه أو اعتماده', 'cart');
}

/** Puts the order's goods back into the buyer's cart. A cart with goods of another checkout stays as it is. */
function returnToCart(context: Context, order: CommerceOrder): void {
  const { db, me } = context;
  const cart = (db.carts[me.id] ??= []);
  const { request } = order.commerce ?? {};
  const checkoutOrders = db.orders.filter(
    (candidate) => candidate === order || (request && candidate.commerce?.request === request),
  );
  const checkoutOffers = checkoutOrders.flatMap(({ lines }) => lines.map(({ offer }) => offer));
  if (cart.some(({ offer }) => !checkoutOffers.includes(offer))) return;

  if (!cart.length) restoreCartOptions(context, order);
  const missingLines = order.lines.filter(
    ({ offer }) => !cart.some((line) => line.offer === offer),
  );
  cart.push(...missingLines.map(({ offer, quantity }) => ({ offer, quantity })));
}

/** Restores the cart's options, such as gift wrap, delivery slots and points. */
function restoreCartOptions({ db, me }: Context, { id }: CommerceOrder): void {
  const { cart } = commerceOf(db);
  writeCommerce(db, { cart: { ...cart, [me.id]: { ...db.cartOptions[id], ...cart[me.id] } } });
}

function notifyMember(
  { state, me }: Context,
  { lines }: CommerceOrder,
  title: string,
  section: string,
) {
  notify(state, me.id, {
    title,
    body: lines.map(({ title: goods }) => goods).join('، '),
    route: `/studio?section=${section}`,
    kind: 'orders',
    tab: 'orders',
  });
}

/** Notifies the subscriber of tomorrow's order, so that they can skip it. */
function announceRenewal({ db, state, me }: Context, id: string): void {
  const { next, offer } = db.recurring.find((recurring) => recurring.id === id)!;
  db.announced[id] = next;
  notify(state, me.id, {
    title: 'يُنشأ طلبك المتكرر غدًا، ويمكنك تخطيه قبل موعده',
    body: db.offers.find((entry) => entry.id === offer)?.title ?? '',
    route: '/subscriptions',
    kind: 'orders',
    tab: 'orders',
  });
}

/** Sets the next date of a recurring order or reminder. A subscription (`auto`) also places its order. */
function renewRecurring(context: Context, id: string): void {
  const { db, me, state } = context;
  const recurring = db.recurring.find((recurring) => recurring.id === id)!;
  let next = Date.parse(recurring.next);
  while (next <= state.now()) next += Math.max(1, recurring.days) * DAY;
  recurring.next = iso(next);
  const { auto } = recurring;
  if (!auto) return;
  // The order is placed in a copy of the data, which is used only if nothing is refused.
  const trial = { ...context, db: structuredClone(db) };
  // The options of the member's cart don't apply to this order.
  clearCommerceCart(trial.db, me.id);
  try {
    const orders = priceOrders(
      trial,
      [{ offer: recurring.offer, quantity: recurring.quantity }],
      { address: auto.address, method: 'shipping', carrier: 'standard', coupon: '' },
      { governorate: auto.governorate, requestId: `${recurring.id}-${recurring.next}` },
      recurring.id,
    );
    placeOrders(trial, orders, 'cod');
  } catch (failure) {
    auto.lastError = (failure as Error).message;
    return;
  }
  const cartOptions = db.commerce?.cart[me.id];
  Object.assign(db, trial.db);
  if (cartOptions && db.commerce) db.commerce.cart[me.id] = cartOptions;
  delete db.recurring.find((recurring) => recurring.id === id)!.auto!.lastError;
}

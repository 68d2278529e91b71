import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import { clearCommerceCart } from '@/shop/rules/cartOptions';
import { commerceOf, writeCommerce } from '@/shop/rules/database';

import { iso } from '../http';
import { notify } from '../notices';
import { REVIEW_MS } from '../payments/deals';
import { isReleased } from '../payments/sales';
import type { State } from '../state';
import { place } from './checkout';
import { changeShops } from './context';
import type { Context } from './part';
import { paymentStatusOf } from './orderMoney';
import { changeStatus, isInStore, refundPieces, remaining, statusBeforeDispute } from './orders';
import { priceOrders } from './pricing';

const UNPAID = ['failed', 'expired', 'cancelled'];
/** A shipped order counts as delivered this long after the estimated date, even if nobody confirms it. */
const LATEST_MS = 7 * DAY;

/** Takes the next step of overdue orders, and places the recurring orders that are due. */
export function handleShopDeadlines(state: State): void {
  const now = iso(state.now());
  const { orders, recurring } = state.studio;
  for (const order of orders) {
    const nextStep = overdue(state, order);
    if (nextStep) {
      changeShops(state, order.buyer, (context) => nextStep(context, orderIn(context, order.id)));
    }
  }
  for (const { id, user } of recurring.filter(({ active, next }) => active && next <= now)) {
    changeShops(state, user ?? 0, (context) => repeat(context, id));
  }
  const tomorrow = iso(state.now() + DAY);
  for (const { id, user, next, active, auto } of state.studio.recurring) {
    if (!active || !auto || next > tomorrow || state.studio.announced[id] === next) continue;
    changeShops(state, user ?? 0, (context) => announce(context, id));
  }
}

/** The function that takes the next step of an overdue order; undefined if the order isn't overdue. */
function overdue(state: State, order: CommerceOrder) {
  const { status, history, seller, expires = '', deliveryEstimate = '' } = order;
  const now = iso(state.now());
  if (status === 'approval' && expires <= now) return cancelUnfinished;
  const payment = paymentStatusOf(state, state.studio, order) ?? '';
  if (isInStore(order) && UNPAID.includes(payment)) return cancelUnfinished;
  if (status === 'disputed' && !state.accounts.has(seller)) return refundAll;
  const since = history.at(-1)!.at;
  const isOwed = status === 'disputed' && payment === 'paid';
  if (isOwed && Date.parse(since) + REVIEW_MS <= state.now()) return endComplaint;
  if (status !== 'shipped') return undefined;
  const latest = Date.parse(deliveryEstimate > since ? deliveryEstimate : since) + LATEST_MS;
  return latest <= state.now() ? arrive : undefined;
}

const orderIn = ({ db }: Context, id: string) => db.orders.find((one) => one.id === id)!;

function arrive(context: Context, order: CommerceOrder): void {
  changeStatus(context, order, 'delivered');
  tell(
    context,
    order,
    'مرّ موعد وصول طلبك، فاعتبرناه مستلَمًا. إن لم يصلك، فاضغط «مشكلة أو طلب إرجاع» في الطلب',
    'orders',
  );
}

/** Refunds a disputed order whose seller has deleted the account. */
function refundAll(context: Context, order: CommerceOrder): void {
  refundPieces(context, order, remaining(order));
  tell(context, order, 'رُد مبلغ طلبك لأن البائع غادر تافريو', 'orders');
}

/** Ends a dispute that the seller didn't answer: with a refund, unless the seller already had the money. */
function endComplaint(context: Context, order: CommerceOrder): void {
  const stood = statusBeforeDispute(order);
  const complained = Date.parse(order.history.at(-1)!.at);
  if (isReleased({ ...order, status: stood }, complained)) {
    changeStatus(context, order, stood);
    return tell(context, order, 'انتهت مهلة النزاع، وبقي المبلغ لدى البائع', 'orders');
  }
  const seller = { ...context, me: context.state.accounts.get(order.seller)! };
  refundPieces(seller, order, remaining(order));
  tell(seller, order, 'رُد مبلغ الصفقة إلى المشتري', 'orders');
}

/** Cancels an order that wasn't paid or approved in time, and puts its goods back into the cart. */
function cancelUnfinished(context: Context, order: CommerceOrder): void {
  const { db, me } = context;
  changeStatus(context, order, 'cancelled');
  const cart = (db.carts[me.id] ??= []);
  // Goods of the same checkout may be back in the cart already. A cart with other goods stays as it is.
  const { request } = order.commerce ?? {};
  const together = db.orders
    .filter((one) => one === order || (request && one.commerce?.request === request))
    .flatMap(({ lines }) => lines.map(({ offer }) => offer));
  if (cart.every(({ offer }) => together.includes(offer))) {
    if (!cart.length) restoreCartOptions(context, order);
    const back = order.lines.filter(({ offer }) => !cart.some((line) => line.offer === offer));
    cart.push(...back.map(({ offer, quantity }) => ({ offer, quantity })));
  }
  tell(context, order, 'أُلغي طلب لم يكتمل دفعه أو اعتماده', 'cart');
}

/** Restores the cart's options, such as gift wrap, delivery slots and points. */
function restoreCartOptions({ db, me }: Context, { id }: CommerceOrder): void {
  const { cart } = commerceOf(db);
  writeCommerce(db, { cart: { ...cart, [me.id]: { ...db.chosen[id], ...cart[me.id] } } });
}

function tell({ state, me }: Context, { lines }: CommerceOrder, title: string, section: string) {
  notify(state, me.id, {
    title,
    body: lines.map(({ title: goods }) => goods).join('، '),
    route: `/studio?section=${section}`,
    kind: 'orders',
    tab: 'orders',
  });
}

/** Notifies the subscriber of tomorrow's order, so that they can skip it. */
function announce({ db, state, me }: Context, id: string): void {
  const { next, offer } = db.recurring.find((one) => one.id === id)!;
  db.announced[id] = next;
  notify(state, me.id, {
    title: 'يُنشأ طلبك المتكرر غدًا، ويمكنك تخطيه قبل موعده',
    body: db.offers.find((one) => one.id === offer)?.title ?? '',
    route: '/subscriptions',
    kind: 'orders',
    tab: 'orders',
  });
}

/** Sets the next date of a recurring order or reminder. A subscription (`auto`) also places its order. */
function repeat(context: Context, id: string): void {
  const { db, me, state } = context;
  const own = db.recurring.find((one) => one.id === id)!;
  let next = Date.parse(own.next);
  while (next <= state.now()) next += Math.max(1, own.days) * DAY;
  own.next = iso(next);
  const { auto } = own;
  if (!auto) return;
  const trial = { ...context, db: structuredClone(db) };
  // The options of the member's cart don't apply to this order.
  clearCommerceCart(trial.db, me.id);
  try {
    const orders = priceOrders(
      trial,
      [{ offer: own.offer, quantity: own.quantity }],
      { address: auto.address, method: 'shipping', carrier: 'standard', coupon: '' },
      { governorate: auto.governorate, requestId: `${own.id}-${own.next}` },
      own.id,
    );
    place(trial, orders, 'cod');
  } catch (failure) {
    auto.lastError = (failure as Error).message;
    return;
  }
  const options = db.commerce?.cart[me.id];
  Object.assign(db, trial.db);
  if (options && db.commerce) db.commerce.cart[me.id] = options;
  delete db.recurring.find((one) => one.id === id)!.auto!.lastError;
}

/*
 * Carries out the steps of an order and keeps stock, coupons, points, payments and notifications
 * in line with its status. `orderAction` finds the order, checks that the user may take the step
 * now, runs the step's own effect and then changes the status. Refunds are the exception:
 * `refundPieces` chooses the next status itself. The status history is working data, since it
 * tells where an order returns after a dispute and whether it was completed before. Payments come
 * last, after the order's own figures are updated.
 */
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { numberOf } from '@/lib/digits';
import { restoreCommerce } from '@/shop/rules/branches';
import { dueBack } from '@/shop/rules/dueBack';
import { orderRolesOf, stepsFor, type OrderStep } from '@/studio/orders/steps';

import { refuse, text } from '../http';
import { notify } from '../notices';
import { isPastReturn } from '../payments/sales';
import { rewardOrder, unrewardOrder } from '../shop/referrals';
import { announceOrder } from './checkout';
import { paymentOf, paymentStatusOf, refundBuyer } from './orderMoney';
import type { Act, Context, StudioPart } from './part';

/** The steps of orders. `@/studio/orders/steps` defines who can take which step, and when. */
export const orders: StudioPart = {
  actions: {
    'order.approve': orderAction((context, order, { to: status }) => {
      // The effect runs before the status is written, so the announcement gets a copy that already
      // has the new status.
      if (status === 'held') announceOrder(context, { ...order, status });
    }),
    'order.ship': orderAction((_, order) => {
      order.tracking = trackingOf(order);
    }),
    'order.deliver': orderAction(),
    'order.complete': orderAction((_, order, { asks }, { code }) => {
      // The code is compared only for steps that ask for one.
      if (asks && text(code) !== order.pickup) refuse(400, 'رمز التسليم غير صحيح.');
    }),
    'order.cancel': orderAction(),
    'order.dispute': orderAction(({ state }, order, _, input) => {
      const reason = text(input.reason);
      if (reason.length < 10 || reason.length > 1000) {
        refuse(400, 'اشرح المشكلة في 10 أحرف على الأقل.');
      }
      // Applies only when the seller's account is gone; the return period then limits the dispute.
      if (!state.accounts.has(order.seller) && isPastReturn(order, state.now())) {
        refuse(409, 'غادر البائع تافريو وانتهت مدة الاعتراض على هذا الطلب.');
      }
      order.reason = reason;
    }),
    'order.refund': orderAction((context, order, _, { items }) =>
      refundPieces(context, order, items),
    ),
  },

  // Filtering and copying leave the stored list unsorted and the stored pickup codes in place.
  dataFor({ state, db, me }) {
    return {
      orders: db.orders
        .filter((order) => orderRolesOf(order, db.companies, me.id).length > 0)
        .sort((a, b) => a.at.localeCompare(b.at))
        .map((order) => ({
          ...order,
          paymentStatus: paymentStatusOf(state, db, order),
          // Only the buyer sees the pickup code, and tells it to the seller when collecting the goods.
          pickup: order.buyer === me.id ? order.pickup : undefined,
        })),
    };
  },
};

type Effect = (
  context: Context,
  order: CommerceOrder,
  step: OrderStep,
  input: Record<string, unknown>,
) => void;

/** An action that takes the step of the same name. `effect` does what only this step needs, and can refuse. */
function orderAction(effect: Effect = () => undefined): Act {
  return (context, input) => {
    const { db, me } = context;
    const order = db.orders.find(({ id }) => id === input.id) ?? refuse(404, 'الطلب غير موجود.');
    const parties = orderRolesOf(order, db.companies, me.id);
    // The same answer as for an unknown id, so outsiders can't tell that the order exists.
    if (!parties.length) refuse(404, 'الطلب غير موجود.');
    // Steps can share an action and differ in `approve`. A step without it matches whatever the
    // input says.
    const orderStep = stepsFor(order, parties).find(
      ({ action, approve }) =>
        action === input.action && (approve === undefined || approve === input.approve),
    );
    if (!orderStep) return refuse(409, 'هذه الخطوة غير متاحة لك الآن. حدّث الطلبات.');
    if (orderStep.handsOver && paymentStatusOf(context.state, db, order) === 'pending') {
      refuse(409, 'لا تشحن قبل تأكد الدفع.');
    }
    effect(context, order, orderStep, input);
    // A refund sets its status in `refundPieces`, because that depends on whether pieces remain.
    if (orderStep.action !== 'order.refund') changeStatus(context, order, orderStep.to);
  };
}

/** Sets the order's status, updates stock, points and payment, and notifies the other side. */
export function changeStatus(
  context: Context,
  order: CommerceOrder,
  to: string,
  title = NEWS[to],
): void {
  const { state, me, now } = context;
  // Must be read before the history grows. An order can be completed again after a dispute or
  // partial refund, but it earns the reward only once.
  const isFirst = !order.history.some(({ status }) => status === to);
  order.status = to;
  order.history.push({ at: now, status: to });
  if (to === 'cancelled') cancel(context, order);
  if (to === 'completed' && isFirst && order.payment !== 'simulation') {
    rewardOrder(state, order, order.total - order.refunded);
  }
  // Anyone but the buyer acts for the store, so the buyer is notified then.
  const recipient = order.buyer === me.id ? order.seller : order.buyer;
  notify(state, recipient, {
    title: title ?? 'تحديث في أحد طلباتك',
    body: order.lines.map(({ title }) => title).join('، '),
    route: '/studio?section=orders',
    kind: 'orders',
    tab: 'orders',
  });
}

/**
 * Default titles by the new status. Each addresses the side that didn't act; other statuses get a
 * general title.
 */
const NEWS: Record<string, string> = {
  held: 'تمت الموافقة على طلبك',
  shipped: 'طلبك في الطريق',
  delivered: 'استلم المشتري طلبه',
  completed: 'اكتمل الطلب',
  disputed: 'فتح المشتري نزاعًا على طلب',
  cancelled: 'أُلغي الطلب',
  refunded: 'رُد مبلغ طلبك',
};

function cancel(context: Context, order: CommerceOrder): void {
  const { db, state } = context;
  restock(context, order, order.lines);
  const coupon = db.coupons.find(({ code }) => code === order.coupon);
  if (coupon) coupon.spent -= order.discount;
  const membership = db.memberships[order.buyer];
  if (membership && order.membershipSaving) membership.shipments -= 1;

  const payment = paymentOf(state, db, order);
  // Must be computed before `refunded` is raised below, or it would be 0. With a total of 500 and
  // 120 refunded, 380 is left.
  const money = order.total - order.refunded;
  // The points for pieces that were returned before have already been given back.
  const points = (order.commerce?.points ?? 0) - dueBack(order).points;
  // For a pending payment nothing is recorded yet; its `grant` does that if the money still
  // arrives.
  if (payment?.status === 'paid') order.refunded = order.total;
  refundBuyer(context, order, { money, points });
}

/** Puts goods that never left the store back into its stock, and into that of their branch. */
export function restock(
  { db }: Context,
  order: CommerceOrder,
  lines: CommerceOrder['lines'],
): void {
  // Pieces returned earlier are left out: of 3 ordered with 1 returned, 2 go back. An offer that
  // no longer exists is skipped.
  for (const { offer: id, quantity, returned } of lines) {
    const offer = db.offers.find((offer) => offer.id === id);
    if (offer) offer.stock += quantity - returned;
  }
  restoreCommerce(db, { ...order, lines });
}

/**
 * Uses the first nine digits of the id, filled up with sevens: "a1b2c3" gives TV123777777. The
 * same id gives the same number.
 */
export const trackingOf = ({ id }: CommerceOrder) =>
  `TV${id.replace(/\D/g, '').slice(0, 9).padEnd(9, '7')}`;

/**
 * Skips disputes from the end: held, shipped, disputed gives shipped. An empty text means that no
 * other status was recorded.
 */
export const statusBeforeDispute = ({ history }: CommerceOrder): string =>
  history.findLast(({ status }) => status !== 'disputed')?.status ?? '';

/** Whether the goods haven't been handed over yet. */
export function isInStore(order: CommerceOrder): boolean {
  // A dispute hides where the goods are, so the status before it decides.
  const status = order.status === 'disputed' ? statusBeforeDispute(order) : order.status;
  return status === 'held' || status === 'approval';
}

/**
 * Has the form that `refundPieces` expects, so passing it on refunds all that is left.
 */
export const remainingPieces = ({ lines }: CommerceOrder) =>
  lines
    .filter(({ quantity, returned }) => quantity > returned)
    .map(({ offer, quantity, returned }) => ({ offer, quantity: quantity - returned }));

/** Refunds the chosen pieces. The rest of the order continues from its status before the dispute. */
export function refundPieces(context: Context, order: CommerceOrder, input: unknown): void {
  const { state } = context;
  // Taken before the lines change, to find the points that this refund adds.
  const dueBefore = dueBack(order);
  const statusBefore = statusBeforeDispute(order);
  const items = Array.isArray(input) ? input : [];
  if (!items.length) refuse(400, 'اختر العنصر الذي يُسترد.');
  for (const { offer, quantity: value } of items as Record<string, unknown>[]) {
    const line = order.lines.find((line) => line.offer === offer);
    const quantity = numberOf(value);
    if (!line || !Number.isSafeInteger(quantity) || quantity < 1) {
      return refuse(400, 'راجع العنصر وعدد القطع.');
    }
    // Earlier entries already count, so an offer listed twice can't exceed its line: of 3 pieces,
    // 2 and 2 is refused at the second.
    if (line.returned + quantity > line.quantity) refuse(409, 'عدد القطع أكبر من المتبقي.');
    // Goods return to stock only if they were never sent. `returned` is 0 because `quantity` is
    // already the exact number to put back.
    if (statusBefore === 'held') restock(context, order, [{ ...line, quantity, returned: 0 }]);
    line.returned += quantity;
  }
  const dueAfter = dueBack(order);
  // `dueBack` gives the sum for all returns so far. If 250 is due and 100 was refunded before, 150
  // is paid now.
  const money = dueAfter.money - order.refunded;
  const paidBefore = order.total - order.refunded;
  order.refunded = dueAfter.money;
  if (
    order.history.some(({ status }) => status === 'completed') &&
    order.payment !== 'simulation'
  ) {
    // Only completed orders have earned a reward. With 900 paid before and 150 refunded now, it is
    // adjusted from 900 to 750.
    unrewardOrder(state, order, paidBefore, paidBefore - money);
  }
  const isAllReturned = order.lines.every(({ quantity, returned }) => quantity === returned);
  if (isAllReturned) changeStatus(context, order, 'refunded');
  else changeStatus(context, order, statusBefore, 'رُد إليك ثمن قطع من طلبك');
  refundBuyer(context, order, { money, points: dueAfter.points - dueBefore.points });
}

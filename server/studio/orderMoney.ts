import type { CommerceOrder } from '@/core/wire/studio/orders';
import { countedAfterPreposition } from '@/locale/counted';
import { stillCounts } from '@/shop/rules/sales';

import { refuse } from '../http';
import type { StoredPayment } from '../payments/ledger';
import type { State } from '../state';
import type { ShopDatabase } from './database';
import type { Context } from './part';

/** Opens one payment for all orders of a checkout. Cash on delivery needs none. */
export function openPayment(
  { state, db, me }: Context,
  orders: CommerceOrder[],
  paymentMethod: string,
): void {
  if (!paymentMethod) return;
  for (const order of orders) order.payment = paymentMethod;
  if (paymentMethod === 'cod') return;
  if (orders.some(({ currency }) => currency !== 'EGP')) {
    refuse(400, 'الدفع متاح بالجنيه المصري فقط. اختر الدفع عند الاستلام.');
  }
  const ids = orders.map(({ id }) => id);
  const payment = state.payments.open(
    me.id,
    {
      title:
        orders.length > 1
          ? `طلب من ${countedAfterPreposition(orders.length, 'متجر')}`
          : orders[0]!.lines[0]!.title,
      amount: orders.reduce((sum, { total }) => sum + total, 0),
      purpose: 'order',
      // If orders were cancelled or returned before the payment arrived, their part of it is refunded.
      grant(paidPayment) {
        let refund = 0;
        for (const order of state.studio.orders.filter(({ id }) => ids.includes(id))) {
          if (order.status === 'cancelled') order.refunded = order.total;
          refund += order.refunded;
        }
        if (refund >= paidPayment.amount) return false;
        if (refund) state.payments.refund(paidPayment, refund);
        return true;
      },
    },
    paymentMethod,
  );
  for (const id of ids) db.paymentIds[id] = payment.id;
}

export const paymentOf = (
  { payments }: State,
  db: ShopDatabase,
  { id }: CommerceOrder,
): StoredPayment | undefined => payments.all.get(db.paymentIds[id] ?? '');

/** The status of the order's payment; undefined if the payment is only simulated. */
export function paymentStatusOf(
  state: State,
  db: ShopDatabase,
  order: CommerceOrder,
): string | undefined {
  if (order.payment === 'cod') return 'cod';
  const status = paymentOf(state, db, order)?.status;
  // A payment that also covers orders from other stores still counts as paid.
  return status === 'paid' && order.refunded >= order.total ? 'refunded' : status;
}

/** Gives money and points back to the buyer. Call it last: a later refusal wouldn't take them back. */
export function refundBuyer(
  { state, db }: Context,
  order: CommerceOrder,
  { money, points }: { money: number; points: number },
): void {
  const payment = paymentOf(state, db, order);
  if (payment?.status === 'paid' && money) state.payments.refund(payment, money);
  // A pending payment is cancelled once all of its orders are over.
  const ordersOfPayment = db.orders.filter(({ id }) => db.paymentIds[id] === payment?.id);
  if (payment?.status === 'pending' && !payment.transfer && !ordersOfPayment.some(stillCounts)) {
    state.payments.settle(payment, 'cancelled');
  }
  if (points) state.points.add(order.buyer, 'نقاط طلب أُلغي أو رُد', points);
}

import { STATIC_FX } from '@/classifieds/prices';
import { MANAGER_ROLES, holdsRole } from '@/core/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { clearCommerceCart } from '@/shop/rules/cartOptions';
import { commerceOf } from '@/shop/rules/database';
import { quoteTerms } from '@/studio/cart/quoteTerms';

import { iso, refuse, text } from '../http';
import { notify } from '../notices';
import { INSTALLMENTS, MIN_INSTALLMENT_TOTAL } from '../payments/escrow';
import { openPayment } from './orderMoney';
import type { Context, StudioPart } from './part';
import { priceOrders, readCheckout } from './pricing';
import { spendAgreements } from './team/threads';

/** A company has this long to approve what a member buys for it. The goods are reserved for that time. */
const APPROVAL_MS = 48 * 3_600_000;

/** Prices the cart, then places the orders at the price that the buyer saw. */
export const checkout: StudioPart = {
  actions: {
    'checkout.quote'(context, input) {
      const { db, me } = context;
      // A copy, so that the quote takes nothing out of a branch's stock.
      const trial = { ...context, db: { ...db } };
      db.quotes[me.id] = priceOrders(
        trial,
        db.carts[me.id] ?? [],
        readCheckout(context, input),
        input,
      );
    },

    checkout(context, input) {
      const { db, me } = context;
      const choices = readCheckout(context, input);
      const orders = priceOrders(context, db.carts[me.id] ?? [], choices, input);
      const total = orders.reduce((sum, order) => sum + order.total, 0);
      // Calculated from the same JSON that the buyer's phone received.
      const terms = quoteTerms(orders.map((order) => ({ sent: asSent(order) })));
      if (input.expectedTotal !== total || input.expectedTerms !== terms) {
        refuse(409, 'تغيّر السعر أو الشروط منذ المراجعة. حدّث السعر ثم أكّد الطلب.');
      }
      const paymentMethod = text(input.paymentMethod);
      const isPlan = INSTALLMENTS.some(({ key }) => key === input.installment);
      if (paymentMethod === 'installments' && (!isPlan || total < MIN_INSTALLMENT_TOTAL)) {
        refuse(400, 'اختر خطة التقسيط.');
      }
      for (const { id } of orders) db.cartOptions[id] = commerceOf(db).cart[me.id] ?? {};
      db.carts[me.id] = [];
      delete db.quotes[me.id];
      clearCommerceCart(db, me.id);
      placeOrders(context, orders, paymentMethod);
    },
  },

  dataFor: ({ db, me }) => ({ quote: db.quotes[me.id] ?? [] }),
};

/** Takes the goods out of stock, opens the payment, and places the orders. */
export function placeOrders(
  context: Context,
  orders: CommerceOrder[],
  paymentMethod: string,
): void {
  const { db, me, state } = context;
  for (const order of orders) reserveGoods(context, order);
  db.orders.push(...orders);
  openPayment(context, orders, paymentMethod);

  for (const order of orders) {
    const { points } = order.commerce ?? {};
    if (points) state.points.add(me.id, 'خصم على طلب من المتاجر', -points);
    announceOrder(context, order);
  }
}

/** Notifies the seller, or first the managers if the buyer's company has to approve the purchase. */
export function announceOrder({ state, db }: Context, order: CommerceOrder): void {
  const awaitsApproval = order.status === 'approval';
  const team = db.companies.find(({ id }) => id === order.buyerCompany)?.members ?? [];
  const approvers = team.filter(({ active, role }) => active && MANAGER_ROLES.includes(role));
  const recipients = awaitsApproval ? approvers.map(({ user }) => user) : [order.seller];
  for (const recipient of recipients) {
    notify(state, recipient, {
      title: awaitsApproval ? 'مشتريات الشركة بانتظار موافقتك' : 'وصلك طلب جديد',
      body: order.lines.map(({ title }) => title).join('، '),
      route: '/studio?section=orders',
      kind: 'orders',
      tab: 'orders',
    });
  }
}

/** Takes the goods out of stock, uses up the coupon and agreed prices, and sets the order's first status. */
export function reserveGoods(context: Context, order: CommerceOrder): void {
  const { db, me, now } = context;
  if (needsApproval(context, order)) {
    order.status = 'approval';
    order.expires = iso(Date.parse(now) + APPROVAL_MS);
  }
  if (order.method === 'pickup') order.pickup = newPickupCode();
  order.history = [{ at: now, status: order.status }];
  for (const { offer: id, quantity } of order.lines) {
    db.offers.find((offer) => offer.id === id)!.stock -= quantity;
  }
  spendAgreements(context, order);
  const coupon = db.coupons.find(({ code }) => code === order.coupon);
  if (coupon) coupon.spent += order.discount;
  if (order.membershipSaving) db.memberships[me.id]!.shipments += 1;
}

function needsApproval({ db, me }: Context, order: CommerceOrder): boolean {
  const company = db.companies.find(({ id }) => id === order.buyerCompany);
  if (!company || holdsRole(db.companies, company.id, me.id, MANAGER_ROLES)) return false;
  return (
    order.total * STATIC_FX[company.currency]! > company.approvalLimit * STATIC_FX[order.currency]!
  );
}

const asSent = (order: CommerceOrder): unknown => JSON.parse(JSON.stringify(order));

const newPickupCode = () =>
  String(crypto.getRandomValues(new Uint32Array(1))[0]! % 1_000_000).padStart(6, '0');

import { STATIC_FX } from '@/catalog/prices';
import { ADMIN, holdsRole } from '@/core/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { clearCommerceCart } from '@/shop/rules/cartOptions';
import { commerceOf } from '@/shop/rules/database';
import { quoteTerms } from '@/studio/cart/quoteTerms';

import { iso, refuse, text } from '../http';
import { notify } from '../notices';
import { INSTALLMENTS, LEAST_IN_PARTS } from '../payments/escrow';
import type { Desk, Family } from './family';
import { payFor } from './orderMoney';
import { priceOrders, readCheckout } from './pricing';
import { spendAgreements } from './team/threads';

/** A company has this long to approve a purchase. Its goods are reserved meanwhile. */
const APPROVAL_MS = 48 * 3_600_000;

/** Prices the cart, then places the orders at the price that the buyer saw. */
export const checkout: Family = {
  actions: {
    'checkout.quote'(desk, sent) {
      const { db, me } = desk;
      const trial = { ...desk, db: { ...db } };
      db.quotes[me.id] = priceOrders(trial, db.carts[me.id] ?? [], readCheckout(desk, sent), sent);
    },

    checkout(desk, sent) {
      const { db, me } = desk;
      const wanted = readCheckout(desk, sent);
      const orders = priceOrders(desk, db.carts[me.id] ?? [], wanted, sent);
      const total = orders.reduce((sum, order) => sum + order.total, 0);
      // Calculated from the same JSON that the buyer's phone received.
      const terms = quoteTerms(orders.map((order) => ({ sent: asSent(order) })));
      if (sent.expectedTotal !== total || sent.expectedTerms !== terms) {
        refuse(409, 'تغيّر السعر أو الشروط منذ المراجعة. حدّث السعر ثم أكّد الطلب.');
      }
      const method = text(sent.paymentMethod);
      const isPlan = INSTALLMENTS.some(({ key }) => key === sent.installment);
      if (method === 'installments' && (!isPlan || total < LEAST_IN_PARTS)) {
        refuse(400, 'اختر خطة التقسيط.');
      }
      for (const { id } of orders) db.chosen[id] = commerceOf(db).cart[me.id] ?? {};
      db.carts[me.id] = [];
      delete db.quotes[me.id];
      clearCommerceCart(db, me.id);
      place(desk, orders, method);
    },
  },

  about: ({ db, me }) => ({ quote: db.quotes[me.id] ?? [] }),
};

/** Takes the goods out of stock, opens the payment, and places the orders. */
export function place(desk: Desk, orders: CommerceOrder[], method: string): void {
  const { db, me, state } = desk;
  for (const order of orders) take(desk, order);
  db.orders.push(...orders);
  payFor(desk, orders, method);

  for (const order of orders) {
    const { points } = order.commerce ?? {};
    if (points) state.points.move(me.id, 'خصم على طلب من المتاجر', -points);
    announce(desk, order);
  }
}

/** Notifies the seller, or first the managers who have to approve the company's purchase. */
export function announce({ state, db }: Desk, order: CommerceOrder): void {
  const waits = order.status === 'approval';
  const team = db.companies.find(({ id }) => id === order.buyerCompany)?.members ?? [];
  const approvers = team.filter(({ active, role }) => active && ADMIN.includes(role));
  for (const user of waits ? approvers.map((one) => one.user) : [order.seller]) {
    notify(state, user, {
      title: waits ? 'مشتريات الشركة بانتظار موافقتك' : 'وصلك طلب جديد',
      body: order.lines.map(({ title }) => title).join('، '),
      route: '/studio?section=orders',
      kind: 'orders',
      tab: 'orders',
    });
  }
}

/** Takes the order's goods out of stock, and decides whether the company has to approve it. */
export function take(desk: Desk, order: CommerceOrder): void {
  const { db, me, now } = desk;
  if (needsApproval(desk, order)) {
    order.status = 'approval';
    order.expires = iso(Date.parse(now) + APPROVAL_MS);
  }
  if (order.method === 'pickup') order.pickup = handOverCode();
  order.history = [{ at: now, status: order.status }];
  for (const { offer: id, quantity } of order.lines) {
    db.offers.find((offer) => offer.id === id)!.stock -= quantity;
  }
  spendAgreements(desk, order);
  const coupon = db.coupons.find(({ code }) => code === order.coupon);
  if (coupon) coupon.spent += order.discount;
  if (order.membershipSaving) db.memberships[me.id]!.shipments += 1;
}

function needsApproval({ db, me }: Desk, order: CommerceOrder): boolean {
  const company = db.companies.find(({ id }) => id === order.buyerCompany);
  if (!company || holdsRole(db.companies, company.id, me.id, ADMIN)) return false;
  return (
    order.total * STATIC_FX[company.currency]! > company.approvalLimit * STATIC_FX[order.currency]!
  );
}

const asSent = (order: CommerceOrder): unknown => JSON.parse(JSON.stringify(order));

const handOverCode = () =>
  String(crypto.getRandomValues(new Uint32Array(1))[0]! % 1_000_000).padStart(6, '0');

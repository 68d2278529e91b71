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

/** So long a purchase waits for the company's word, its goods kept aside. */
const APPROVAL_MS = 48 * 3_600_000;

/** From the cart to orders: priced first, then placed at the price that was seen. */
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
      // As the buyer's phone read them.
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

/** Takes the goods out of the stock and asks for the money: the last thing that can refuse. */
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

/** To whoever is next: the seller, or first those who approve what the company buys. */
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

/** Keeps the goods of an order aside, and says what it waits for. */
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

/*
 * Gives the demo accounts a history of card payments by calling the purchase services and the
 * ledger in `state.payments`, so no payment record is written by hand. Purchases return a payment
 * that is then settled as paid, except the seller's team plan, which stays as `buy` leaves it.
 * Accounts, companies, listings, orders and offers must already be in the state, since they are
 * looked up here.
 */
import type { CommerceOrder } from '@/core/wire/studio/orders';

import type { StoredPayment } from '../payments/ledger';
import { rewardOrder } from '../shop/referrals';
import type { Account, State } from '../state';
import { FREE_SHIPMENTS } from '../studio/pricing';
import { listingByTitle } from './listingByTitle';
import { accountOfPerson, type PersonKey } from './people';

interface PaymentParts {
  protection: { buy(me: Account, body: Record<string, unknown>): StoredPayment };
  subscriptions: { buy(me: Account, body: Record<string, unknown>): StoredPayment };
  stock: { announceShipment(me: Account, body: Record<string, unknown>): void };
}

/** Seeds earlier payments, and goods that the demo seller has sent to the warehouse. */
export function seedPayments(
  state: State,
  { protection, subscriptions, stock }: PaymentParts,
): void {
  const buyer = accountOfPerson(state, 'buyer');
  const membership = subscriptions.buy(buyer, { product: 'membership', method: 'card' });
  // Settling comes before the next statement, which expects a membership record for the buyer;
  // without one, the assignment to `shipments` would throw.
  state.payments.settle(membership, 'paid');
  // The free shipments of this month are used up.
  state.studio.memberships[buyer.id]!.shipments = FREE_SHIPMENTS;
  const seller = accountOfPerson(state, 'seller');
  const { companies, offers } = state.studio;
  subscriptions.buy(seller, {
    product: 'plan-team',
    target: companies.find(({ owner }) => owner === seller.id)?.id,
    method: 'card',
  });
  // The filter's index is the position among all orders, not only this seller's: orders at 0, 3, 6
  // and so on are taken if they are also the seller's and completed.
  for (const order of state.studio.orders.filter(isPaidByCard(seller.id))) payByCard(state, order);
  for (const { buyer: person, titleStart, delivery } of PROTECTED_PURCHASES) {
    const account = accountOfPerson(state, person);
    const purchase = {
      address: 'مدينة نصر، شارع مكرم عبيد، عمارة 12',
      phone: account.phone,
      listing: listingByTitle(state, titleStart).id,
      delivery,
      method: 'card',
    };
    state.payments.settle(protection.buy(account, purchase), 'paid');
  }
  const sellerOffers = offers.filter((offer) => offer.seller === seller.id);
  // Pairs 12 with the seller's first offer and 40 with the second. With fewer than two offers, the
  // id passed on is undefined.
  for (const [index, quantity] of [12, 40].entries()) {
    stock.announceShipment(seller, { offer: sellerOffers[index]?.id, quantity });
  }
}

const PROTECTED_PURCHASES: { buyer: PersonKey; titleStart: string; delivery: string }[] = [
  { buyer: 'buyer', titleStart: 'لابتوب ديل لاتيتيود', delivery: 'courier' },
  { buyer: 'mona', titleStart: 'مكنسة كهربائية 2000', delivery: 'courier' },
];

/** Chooses some of the seller's completed orders, which were paid by card in the app. */
const isPaidByCard = (seller: number) => (order: CommerceOrder, index: number) =>
  order.seller === seller && order.status === 'completed' && index % 3 === 0;

function payByCard(state: State, order: CommerceOrder): void {
  const { payments, studio } = state;
  const { buyer, total: amount, lines } = order;
  // The payment is named after the first line, so an order without lines would throw here.
  const title = lines[0]!.title;
  // The order already exists, so `grant` does nothing but return true.
  const purchase = { title, amount, purpose: 'order', grant: () => true };
  const payment = payments.open(buyer, purchase, 'card');
  payments.settle(payment, 'paid');
  order.payment = 'card';
  studio.paymentIds[order.id] = payment.id;
  rewardOrder(state, order, amount);
}

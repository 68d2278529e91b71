import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import type { CommerceOrder } from '@/core/wire/studio/orders';

import type { Account, State } from '../state';
import { paymentOf } from '../studio/orderMoney';
import { daysToObject, isOpen, type Deal, type ProtectedDeals } from './deals';

export type Sale = PaymentsOverview['earnings']['settlements'][number] & { at: number };

const DAY = 86_400_000;

/** What was sold and paid for through Tavrio, and where its money is; the newest first. */
export const salesOf = (state: State, deals: ProtectedDeals, me: Account): Sale[] =>
  [
    ...deals
      .of(me)
      .filter(({ buyer }) => buyer !== me.id)
      .map(saleOfDeal),
    ...state.studio.orders
      .filter((order) => order.seller === me.id && isPaid(state, order))
      .map((order) => saleOfOrder(order, state.now())),
  ].sort((a, b) => b.at - a.at);

const FREE = { commission: 0, vat: 0 };

const saleOfDeal = (deal: Deal): Sale => ({
  ...FREE,
  id: deal.id,
  title: deal.listing.title,
  source: 'escrow',
  net: deal.price,
  status: deal.status === 'released' ? 'released' : isOpen(deal) ? 'held' : 'reversed',
  at: deal.payment.settled ?? 0,
});

const saleOfOrder = (order: CommerceOrder, now: number): Sale => ({
  ...FREE,
  id: order.id,
  title: order.lines.map(({ title }) => title).join('، '),
  source: 'order',
  net: order.total - order.refunded,
  status: standingOf(order, now),
  at: Date.parse(order.at),
});

/** In cash at the door it never passed through here. */
function isPaid(state: State, order: CommerceOrder): boolean {
  const status = paymentOf(state, state.studio, order)?.status;
  return status === 'paid' || status === 'refunded';
}

/** What has arrived can be sent back for some days. */
function standingOf({ status, history }: CommerceOrder, now: number): string {
  if (status === 'cancelled' || status === 'refunded') return 'reversed';
  const arrived = history.find((step) => ARRIVED.includes(step.status));
  const isFree = arrived && now - Date.parse(arrived.at) >= daysToObject(false) * DAY;
  return ARRIVED.includes(status) && isFree ? 'released' : 'held';
}

const ARRIVED = ['delivered', 'completed'];

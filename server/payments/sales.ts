import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import { stillCounts } from '@/shop/rules/sales';

import type { Account, State } from '../state';
import { paymentOf } from '../studio/orderMoney';
import { isOpen, objectionDays, type Deal, type ProtectedDeals } from './deals';

export type Sale = PaymentsOverview['earnings']['settlements'][number] & {
  at: number;
  /** Whether the goods were sent. If not, the sale is cancelled when the seller deletes the account. */
  sent: boolean;
};

/** The member's sales that were paid through Tavrio, newest first. */
export const salesOf = (state: State, deals: ProtectedDeals, me: Account): Sale[] =>
  [
    ...deals
      .dealsOf(me)
      .filter(({ buyer }) => buyer !== me.id)
      .map(saleOfDeal),
    ...state.studio.orders
      .filter((order) => order.seller === me.id && isPaid(state, order))
      .map((order) => saleOfOrder(order, state.now())),
  ].sort((a, b) => b.at - a.at);

const NO_FEES = { commission: 0, vat: 0 };

const saleOfDeal = (deal: Deal): Sale => ({
  ...NO_FEES,
  id: deal.id,
  title: deal.listing.title,
  source: 'escrow',
  net: deal.price,
  status: statusOfDeal(deal),
  at: deal.payment.settled ?? 0,
  sent: deal.status !== 'held',
});

const saleOfOrder = (order: CommerceOrder, now: number): Sale => ({
  ...NO_FEES,
  id: order.id,
  title: order.lines.map(({ title }) => title).join('، '),
  source: 'order',
  net: order.total - order.refunded,
  status: statusOfOrder(order, now),
  at: Date.parse(order.at),
  sent: SHIPPED.includes(order.status),
});

/** Whether the order was paid through Tavrio, and not in cash. */
function isPaid(state: State, order: CommerceOrder): boolean {
  const status = paymentOf(state, state.studio, order)?.status;
  return status === 'paid' || status === 'refunded';
}

function statusOfDeal(deal: Deal): string {
  if (deal.status === 'released') return 'released';
  return isOpen(deal) ? 'held' : 'reversed';
}

function statusOfOrder(order: CommerceOrder, now: number): string {
  if (!stillCounts(order)) return 'reversed';
  return isPastReturn(order, now) ? 'released' : 'held';
}

/** Whether the buyer can no longer return the order, so that the seller gets the money. */
export function isPastReturn({ status, history }: CommerceOrder, now: number): boolean {
  const arrival = history.find((step) => ARRIVED.includes(step.status));
  return (
    ARRIVED.includes(status) &&
    arrival !== undefined &&
    now - Date.parse(arrival.at) >= objectionDays(false) * DAY
  );
}

const ARRIVED = ['delivered', 'completed'];
const SHIPPED = ['shipped', ...ARRIVED];

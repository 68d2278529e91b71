import type { PaymentsOverview, ProtectedDeal } from '@/core/wire/paymentsOverview';

import type { Account, State } from '../state';
import { isOpen, type Deal, type ProtectedDeals } from './deals';

/** The money that is kept for a member, and what it waits for. */
export function overview(state: State, deals: ProtectedDeals, me: Account): PaymentsOverview {
  const own = deals.of(me);
  const sold = own.filter(({ buyer }) => buyer !== me.id);
  const nameOf = (account: number) => state.accounts.get(account)?.name ?? '';

  function write({ listing, buyer, price, payment, ...deal }: Deal): ProtectedDeal {
    const bought = buyer === me.id;
    return {
      id: deal.id,
      title: listing.title,
      status: deal.status,
      role: bought ? 'buyer' : 'seller',
      seller_name: nameOf(listing.sellerId),
      buyer_name: nameOf(buyer),
      amount: bought ? payment.amount : price,
      guarantee: deal.guarantee,
      delivery: deal.delivery,
    };
  }

  return {
    enabled: true,
    balances: {
      wallet: state.payments.balanceOf(me.id),
      available: sum(sold.filter(({ status }) => status === 'released')),
      held: sum(sold.filter(isOpen)),
    },
    capabilities: { courier: true },
    deals: own.map(write),
  };
}

const sum = (deals: readonly Deal[]) => deals.reduce((total, { price }) => total + price, 0);

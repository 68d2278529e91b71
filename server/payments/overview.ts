import type { PaymentsOverview, ProtectedDeal } from '@/core/wire/paymentsOverview';

import type { Account, State } from '../state';
import { isOpen, type Deal, type ProtectedDeals } from './deals';
import type { giftCards } from './giftCards';

/** The money that is kept for a member, and what it waits for. */
export function overview(
  state: State,
  { deals, gifts }: { deals: ProtectedDeals; gifts: ReturnType<typeof giftCards> },
  me: Account,
): PaymentsOverview {
  const { wallet, methodsOf } = state.payments;
  const methods = methodsOf(me).filter(({ key }) => key !== 'installments');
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
      wallet: wallet.balanceOf(me.id),
      available: sum(sold.filter(({ status }) => status === 'released')),
      held: sum(sold.filter(isOpen)),
    },
    capabilities: { courier: true, walletTopup: true, giftCards: true },
    methods: { topup: methods.filter(({ key }) => key !== 'wallet'), giftcard: methods },
    wallet: [...wallet.movementsOf(me.id)],
    giftcards: gifts.of(me),
    deals: own.map(write),
  };
}

const sum = (deals: readonly Deal[]) => deals.reduce((total, { price }) => total + price, 0);

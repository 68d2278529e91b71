import type { PaymentsOverview, ProtectedDeal } from '@/core/wire/paymentsOverview';

import { iso } from '../http';
import type { Account, State } from '../state';
import type { Deal, ProtectedDeals } from './deals';
import type { earnings } from './earnings';
import type { giftCards } from './giftCards';

interface Kept {
  deals: ProtectedDeals;
  gifts: ReturnType<typeof giftCards>;
  sales: ReturnType<typeof earnings>;
}

/** The money that is kept for a member, and what it waits for. */
export function overview(
  state: State,
  { deals, gifts, sales }: Kept,
  me: Account,
): PaymentsOverview {
  const { wallet, methodsOf } = state.payments;
  const methods = methodsOf(me).filter(({ key }) => key !== 'installments');
  const own = deals.of(me);
  const earned = sales.of(me);
  const paid = [...state.payments.all.values()].filter(({ owner }) => owner === me.id).toReversed();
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
      available: earned.balances.available,
      held: earned.balances.held,
    },
    capabilities: { courier: true, walletTopup: true, giftCards: true },
    methods: { topup: methods.filter(({ key }) => key !== 'wallet'), giftcard: methods },
    wallet: [...wallet.movementsOf(me.id)],
    giftcards: gifts.of(me),
    earnings: earned,
    purchases: paid
      .filter(({ purpose, status }) => purpose !== 'topup' && status === 'paid')
      .map(({ id, title, amount, status, settled }) => ({
        id,
        title,
        amount,
        status,
        ...(settled && { executed: iso(settled) }),
      })),
    intents: paid
      // These are paid, and watched, where the story is.
      .filter(({ purpose, status }) => purpose !== 'story' || status !== 'pending')
      .map(({ id, title, amount, status, purpose }) => ({ id, title, amount, status, purpose })),
    deals: own.map(write),
  };
}

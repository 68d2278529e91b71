/*
 * Puts together what one account sees about its own payments. The caller hands over feature
 * objects that it has already built, so balances, deals and subscriptions come from the same state
 * that the payment commands change. Deals and earnings are fetched once at the start, and the
 * account's payments are picked from the shared ledger. The returned object then shapes these for
 * the client, with two separate views of the same payment list: paid purchases and payment
 * intents.
 */
import type { PaymentsOverview, ProtectedDeal } from '@/core/wire/paymentsOverview';

import { iso } from '../http';
import { publicName } from '../records';
import type { Account, State } from '../state';
import type { adBudget } from './adBudget';
import type { Deal, ProtectedDeals } from './deals';
import type { earnings } from './earnings';
import type { giftCards } from './giftCards';
import { invoicesOf } from './invoices';
import type { plans } from './plans';
import type { warehouse } from './warehouse';

interface PaymentParts {
  deals: ProtectedDeals;
  gifts: ReturnType<typeof giftCards>;
  payouts: ReturnType<typeof earnings>;
  subscriptions: ReturnType<typeof plans>;
  ads: ReturnType<typeof adBudget>;
  stock: ReturnType<typeof warehouse>;
}

export function overview(
  state: State,
  { deals, gifts, payouts, subscriptions, ads, stock }: PaymentParts,
  me: Account,
): PaymentsOverview {
  const { wallet, methodsOf } = state.payments;
  // No price is passed to `methodsOf` here, and installments are left out whatever it returns. The
  // `topup` list below also drops the wallet, which can't fill itself.
  const methods = methodsOf(me).filter(({ key }) => key !== 'installments');
  const memberDeals = deals.dealsOf(me);
  const memberEarnings = payouts.earningsOf(me);
  // A Map iterates in insertion order, so reversing it puts the payment added last first.
  // `purchases` and `intents` both keep this order.
  const payments = [...state.payments.all.values()]
    .filter(({ owner }) => owner === me.id)
    .toReversed();

  // Whoever isn't the buyer is shown as the seller, so `me` has to be one of the two parties. The
  // buyer sees the amount of the payment, the seller the price of the deal, and these can differ
  // by a fee.
  function toRecord({ listing, buyer, price, payment, ...deal }: Deal): ProtectedDeal {
    const isBuyer = buyer === me.id;
    return {
      id: deal.id,
      title: listing.title,
      status: deal.status,
      role: isBuyer ? 'buyer' : 'seller',
      seller_name: publicName(state, listing.sellerId),
      buyer_name: publicName(state, buyer),
      amount: isBuyer ? payment.amount : price,
      guarantee: deal.guarantee,
      delivery: deal.delivery,
    };
  }

  // In `purchases`, a payment of 5000 with 1200 returned shows 3800, and one without `returned`
  // shows its full amount. `executed` is left out while `settled` isn't set.
  return {
    enabled: true,
    balances: {
      wallet: wallet.balanceOf(me.id),
      available: memberEarnings.balances.available,
      held: memberEarnings.balances.held,
      ads: ads.balanceOf(me),
    },
    capabilities: {
      courier: true,
      walletTopup: true,
      giftCards: true,
      sellerPlans: true,
      membership: true,
      sponsored: true,
      fulfilment: true,
    },
    methods: {
      topup: methods.filter(({ key }) => key !== 'wallet'),
      giftcard: methods,
      product: methods,
    },
    companies: subscriptions.companiesOf(me),
    products: subscriptions.products,
    subscriptions: subscriptions.subscriptionsOf(me),
    credits: subscriptions.creditsOf(me),
    wallet: [...wallet.movementsOf(me.id)],
    giftcards: gifts.cardsOf(me),
    earnings: memberEarnings,
    purchases: payments
      .filter(({ purpose, status }) => purpose !== 'topup' && status === 'paid')
      .map(({ id, title, amount, returned = 0, status, settled }) => ({
        id,
        title,
        // Without the refunded part, like on the pages of orders and returns.
        amount: amount - returned,
        status,
        ...(settled && { executed: iso(settled) }),
      })),
    intents: payments
      // Pending payments for stories are shown on the story's own page.
      .filter(({ purpose, status }) => purpose !== 'story' || status !== 'pending')
      .map(({ id, title, amount, status, purpose }) => ({ id, title, amount, status, purpose })),
    deals: memberDeals.map(toRecord),
    offers: stock.offersOf(me),
    fulfilment: stock.fulfilmentOf(me),
    invoices: invoicesOf(state.payments, me),
  };
}

import type { Account, State } from '../state';
import type { StoredPayment } from '../payments/desk';
import { PEOPLE, type PersonKey } from './people';

interface Shelves {
  subscriptions: { buy(me: Account, order: Record<string, unknown>): StoredPayment };
  stock: { announce(me: Account, order: Record<string, unknown>): void };
}

/** What members pay for by the month, and what one of them has on its way to the warehouse. */
export function rememberPayments(state: State, { subscriptions, stock }: Shelves): void {
  const personOf = (key: PersonKey) => state.accounts.get(Object.keys(PEOPLE).indexOf(key) + 1)!;
  const pay = (key: PersonKey, order: Record<string, unknown>) =>
    state.payments.settle(subscriptions.buy(personOf(key), { ...order, method: 'card' }), 'paid');

  pay('buyer', { product: 'membership' });
  const seller = personOf('seller');
  const { companies, offers } = state.studio;
  pay('seller', {
    product: 'plan-team',
    target: companies.find(({ owner }) => owner === seller.id)?.id,
  });
  const own = offers.filter((offer) => offer.seller === seller.id);
  for (const [at, quantity] of [12, 40].entries()) {
    stock.announce(seller, { offer: own[at]?.id, quantity });
  }
}

import type { PaymentsOverview } from '@/core/wire/paymentsOverview';

import { iso } from '../http';
import { getOrCreate } from '../state';

type Movement = PaymentsOverview['wallet'][number];

/** Each wallet starts with a gift of 100 pounds. */
const WELCOME_GIFT = 10_000;

/** Members' wallets. A balance is the sum of its movements, in minor units. */
export function wallets(now: () => number) {
  /** The movements of each account, newest first. */
  const movements = new Map<number, Movement[]>();
  const movementsOf = (account: number) =>
    getOrCreate(movements, account, () => [
      { kind: 'gift', memo: 'هدية الترحيب', amount: WELCOME_GIFT, at: iso(now()) },
    ]);

  return {
    movementsOf: (account: number): readonly Movement[] => movementsOf(account),
    balanceOf: (account: number) =>
      movementsOf(account).reduce((sum, { amount }) => sum + amount, 0),
    /** The money that was paid into the wallet and hasn't been spent. The welcome gift is spent last. */
    paidInOf(account: number): number {
      let paidIn = 0;
      let unspent = 0;
      for (const { kind, amount } of movementsOf(account).toReversed()) {
        // Money in the advertising budget isn't spent: it can be withdrawn.
        if (kind === 'gift' || kind === 'ads') continue;
        // A refund may give back money from the welcome gift, so it doesn't count as paid in.
        if (amount > 0 && kind !== 'refund') paidIn += amount;
        unspent = Math.max(0, unspent + amount);
      }
      return Math.min(unspent, paidIn);
    },
    move(account: number, kind: string, memo: string, amount: number): void {
      movementsOf(account).unshift({ kind, memo, amount, at: iso(now()) });
    },
  };
}

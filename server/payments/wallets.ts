import type { PaymentsOverview } from '@/core/wire/paymentsOverview';

import { iso } from '../http';
import { ownOf } from '../state';

type Movement = PaymentsOverview['wallet'][number];

/** What everybody finds in their balance: 100 pounds. */
const WELCOME = 10_000;

/** Balances are what their movements come to, in minor units. */
export function wallets(now: () => number) {
  /** By account, the newest movement first. */
  const all = new Map<number, Movement[]>();
  const movementsOf = (account: number) =>
    ownOf(all, account, () => [
      { kind: 'gift', memo: 'هدية الترحيب', amount: WELCOME, at: iso(now()) },
    ]);

  return {
    movementsOf: (account: number): readonly Movement[] => movementsOf(account),
    balanceOf: (account: number) =>
      movementsOf(account).reduce((sum, { amount }) => sum + amount, 0),
    /** What is left of the money that somebody has paid in. The gift is spent last. */
    paidInOf(account: number): number {
      let paid = 0;
      let left = 0;
      for (const { kind, amount } of movementsOf(account).toReversed()) {
        // What is set aside for promotion comes back.
        if (kind === 'gift' || kind === 'ads') continue;
        if (amount > 0 && kind !== 'refund') paid += amount;
        left = Math.max(0, left + amount);
      }
      return Math.min(left, paid);
    },
    move(account: number, kind: string, memo: string, amount: number): void {
      movementsOf(account).unshift({ kind, memo, amount, at: iso(now()) });
    },
  };
}

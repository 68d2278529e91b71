import type { ShopperProfile } from '@/core/wire/shopper';

import { getOrCreate } from '../state';

type Movement = ShopperProfile['points']['ledger'][number];

export type Points = ReturnType<typeof pointsLedger>;

/** Shoppers' points. A balance is the sum of its movements. */
export function pointsLedger() {
  /** The movements of each account, newest first. */
  const ledgers = new Map<number, Movement[]>();
  const ledgerOf = (accountId: number) => getOrCreate(ledgers, accountId, () => []);

  return {
    ledgerOf: (accountId: number): readonly Movement[] => ledgerOf(accountId),
    balanceOf: (accountId: number) =>
      ledgerOf(accountId).reduce((sum, { delta }) => sum + delta, 0),
    /** `delta` is positive for earned points and negative for spent ones. The shopper reads the `note`. */
    add(accountId: number, note: string, delta: number): void {
      ledgerOf(accountId).unshift({ note, delta });
    },
  };
}

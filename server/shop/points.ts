import type { ShopperProfile } from '@/core/wire/shopper';

import { ownOf } from '../state';

type Movement = ShopperProfile['points']['ledger'][number];

export type Points = ReturnType<typeof pointsLedger>;

/** Shoppers' points: what their movements come to. */
export function pointsLedger() {
  /** By account, the newest movement first. */
  const all = new Map<number, Movement[]>();
  const ledgerOf = (account: number) => ownOf(all, account, () => []);

  return {
    ledgerOf: (account: number): readonly Movement[] => ledgerOf(account),
    balanceOf: (account: number) => ledgerOf(account).reduce((sum, { delta }) => sum + delta, 0),
    /** Earned above 0, spent below; `note` is the sentence that the shopper reads. */
    move(account: number, note: string, delta: number): void {
      ledgerOf(account).unshift({ note, delta });
    },
  };
}

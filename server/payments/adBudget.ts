/*
 * Keeps one advertising balance per account id in memory and moves money between it and the
 * wallet. Both directions check first, then change the two sides together.
 */
import { numberOf } from '@/lib/digits';

import { refuse } from '../http';
import type { Account, State } from '../state';

/** Money that sellers move from their wallet into a budget for sponsored products. */
export function adBudget({ payments: { wallet } }: State) {
  const budgets = new Map<number, number>();
  const budgetOf = ({ id }: Account) => budgets.get(id) ?? 0;

  return {
    balanceOf: budgetOf,
    fund(me: Account, body: Record<string, unknown>): void {
      const amount = numberOf(body.amount);
      // A negative amount would pass the wallet check below and turn the transfer around.
      if (!Number.isSafeInteger(amount) || amount < 100) refuse(400, 'اكتب مبلغ التمويل.');
      if (wallet.balanceOf(me.id) < amount) refuse(409, 'رصيد محفظتك لا يكفي.');
      wallet.move(me.id, 'ads', 'تمويل ميزانية الإعلانات', -amount);
      budgets.set(me.id, budgetOf(me) + amount);
    },
    withdraw(me: Account): void {
      const balance = budgetOf(me);
      if (!balance) refuse(409, 'ليس في ميزانية إعلاناتك رصيد لاسترجاعه.');
      // `balance` was read before this reset, so the wallet still gets the full sum.
      budgets.set(me.id, 0);
      wallet.move(me.id, 'ads', 'استرجاع ميزانية الإعلانات', balance);
    },
  };
}

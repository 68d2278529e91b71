import { iso } from '../http';
import type { Account, State } from '../state';
import type { ShopDatabase } from './database';
import type { Context } from './part';

/** Changes a copy of the shops' data, which replaces the original if `change` doesn't refuse. */
export function changeShops(
  state: State,
  accountId: number,
  change: (context: Context) => void,
): void {
  const me = state.accounts.get(accountId);
  if (!me) return;
  const context = contextOf(state, me, structuredClone(state.studio));
  change(context);
  state.studio = context.db;
}

export const contextOf = (state: State, me: Account, db: ShopDatabase): Context => ({
  state,
  db,
  me,
  now: iso(state.now()),
  newId: () => crypto.randomUUID(),
});

import { applyCommerce, COMMERCE_ACTIONS } from '@/shop/rules/applyCommerce';
import type { RuleContext } from '@/shop/rules/database';
import { commerceView } from '@/shop/rules/view';

import { judged } from '../http';
import type { Act, Desk, Family } from './family';

/** The stores' settings and the options of the cart, by the same rules as in the app. */
export const shopRules: Family = {
  actions: Object.fromEntries(COMMERCE_ACTIONS.map((action) => [action, apply])),
  about: (desk) => ({ commerce: commerceView(desk.db, contextOf(desk)) }),
};

/** The context that the app's rules need. */
export const contextOf = ({ me, now, id }: Desk): RuleContext => ({
  actor: { id: me.id },
  now,
  id,
});

function apply(desk: Desk, sent: Parameters<Act>[1]): void {
  judged(() => applyCommerce(desk.db, sent, contextOf(desk)));
}

import { applyCommerce, COMMERCE_ACTIONS } from '@/shop/rules/applyCommerce';
import type { RuleContext } from '@/shop/rules/database';
import { commerceView } from '@/shop/rules/view';

import { orRefuse } from '../http';
import type { Act, Context, StudioPart } from './part';

/** The stores' settings and the options of the cart, by the same rules as in the app. */
export const shopRules: StudioPart = {
  actions: Object.fromEntries(COMMERCE_ACTIONS.map((action) => [action, apply])),
  dataFor: (context) => ({ commerce: commerceView(context.db, ruleContextOf(context)) }),
};

export const ruleContextOf = ({ me, now, newId }: Context): RuleContext => ({
  actor: { id: me.id },
  now,
  id: newId,
});

function apply(context: Context, input: Parameters<Act>[1]): void {
  orRefuse(() => applyCommerce(context.db, input, ruleContextOf(context)));
}

/*
 * Sends a request to the rule that handles its action. The name in the body is looked up in one
 * table, and the rule found there gets the database, the body and the context and changes the
 * database in place. The caller gets the same database object back.
 */
import { hasKey } from '@/lib/collections';
import { deny } from '@/lib/deny';

import { saveCartOptions } from './cartOptions';
import type { RuleContext, StudioDatabase } from './database';
import { saveDeal, stopDeal } from './flashDeals';
import type { Body } from './input';
import { addLookToCart, pauseLook, saveLook } from './looks';
import { saveBranchStock, saveExtras } from './offerExtras';
import { deleteChart, saveChart } from './sizeCharts';
import { saveRules } from './storeRules';
import { subscribe } from './subscriptions';

/** Runs the action that the body names. A refused action throws its message and changes nothing. */
export function applyCommerce(
  database: StudioDatabase,
  body: Body,
  context: RuleContext,
): StudioDatabase {
  // Only names in the table may pass; an inherited one such as "constructor" would otherwise be
  // called as a rule.
  if (!hasKey(ACTIONS, body.action)) return deny('العملية غير مدعومة.');
  ACTIONS[body.action](database, body, context);
  return database;
}

/**
 * `satisfies` checks every handler's signature but keeps the exact keys, which the lookup needs. A
 * new entry also joins COMMERCE_ACTIONS.
 */
const ACTIONS = {
  'shop.rules.save': saveRules,
  'shop.meta.save': saveExtras,
  'shop.branch.stock': saveBranchStock,
  'shop.deal.save': saveDeal,
  'shop.deal.stop': stopDeal,
  'shop.look.save': saveLook,
  'shop.look.pause': pauseLook,
  'shop.chart.save': saveChart,
  'shop.chart.delete': deleteChart,
  'cart.look': addLookToCart,
  'cart.options': saveCartOptions,
  'recurring.auto': subscribe,
} satisfies Record<string, (database: StudioDatabase, body: Body, context: RuleContext) => void>;

export const COMMERCE_ACTIONS: readonly string[] = Object.keys(ACTIONS);

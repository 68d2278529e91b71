import { WHOLE_HELP } from '@/kit/forms/formModel';
import { readWhole } from '@/lib/digits';

/** Two percent of the price, in whole units. */
export const defaultIncrement = (price: number) => Math.max(1, Math.round(price * 0.02));

/**
 * Typed amounts as whole numbers, 0 for a field left empty. Refuses what can't be read: sent as
 * nothing, "a lot" would be an auction without a reserve.
 */
export function readAmounts<Name extends string>(
  typed: Record<Name, string>,
): Record<Name, number> {
  const read = Object.entries<string>(typed).map(([name, text]) => [name, readWhole(text) ?? 0]);
  if (read.some(([, amount]) => Number.isNaN(amount))) {
    throw new Error(WHOLE_HELP);
  }
  return Object.fromEntries(read) as Record<Name, number>;
}

import { WHOLE_HELP } from '@/kit/forms/formModel';
import { readWhole } from '@/lib/digits';

export const defaultIncrement = (price: number) => Math.max(1, Math.round(price * 0.02));

/** Reads typed whole numbers, 0 for an empty field. Throws for others, so that none is silently ignored. */
export function readAmounts<Name extends string>(
  typed: Record<Name, string>,
): Record<Name, number> {
  const read = Object.entries<string>(typed).map(([name, text]) => [name, readWhole(text) ?? 0]);
  if (read.some(([, amount]) => Number.isNaN(amount))) {
    throw new Error(WHOLE_HELP);
  }
  return Object.fromEntries(read) as Record<Name, number>;
}

import { WHOLE_HELP } from '@/kit/forms/formModel';
import { readWhole } from '@/lib/digits';

export const defaultIncrement = (price: number) => Math.max(1, Math.round(price * 0.02));

/** Reads typed whole numbers, 0 for an empty field. Throws for others, so that none is silently ignored. */
export function readWholeNumbers<Name extends string>(
  texts: Record<Name, string>,
): Record<Name, number> {
  const amounts = Object.entries<string>(texts).map(([name, text]) => [name, readWhole(text) ?? 0]);
  if (amounts.some(([, amount]) => Number.isNaN(amount))) {
    throw new Error(WHOLE_HELP);
  }
  return Object.fromEntries(amounts) as Record<Name, number>;
}

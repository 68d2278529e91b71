import { minor } from '@/core/amounts';
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { readAmount } from '@/lib/digits';

export type JourneyQuote = NonNullable<JourneyRequest['quote']>;
type QuoteLine = JourneyQuote['lines'][number];

/** A line as it is typed. Its price is in the main unit of the currency, such as pounds. */
export type TypedLine = Record<keyof QuoteLine, string>;

export const MAX_LINES = 15;

/**
 * Turns typed lines into quote lines, whose prices are in minor units (piastres). Throws an error message if
 * a line is invalid.
 */
export function readLines(lines: readonly TypedLine[]): QuoteLine[] {
  if (!lines.length || lines.length > MAX_LINES) throw new Error('اكتب من بند واحد إلى 15 بندًا.');
  return lines.map(({ label, quantity, unitPrice }) => {
    if (!label.trim()) throw new Error('اكتب وصف كل بند.');
    const count = amountIn(quantity, 1e6);
    const price = amountIn(unitPrice, 1e9);
    if (!count) throw new Error('اكتب كمية كل بند بالأرقام، مثل 2 أو 1.5.');
    if (price === null) throw new Error('اكتب سعر الوحدة بالأرقام، مثل 1500 أو 12.50.');
    return { label: label.trim(), quantity: count, unitPrice: minor(price) };
  });
}

/** The price of a line in minor units. */
export const lineAmount = ({ quantity, unitPrice }: Omit<QuoteLine, 'label'>): number =>
  // Rounds off the error of floating-point numbers: 0.29 × 50 is a little less than 14.5.
  Math.round(Number((unitPrice * quantity).toPrecision(15)));

export const totalOf = (lines: readonly QuoteLine[]): number =>
  lines.reduce((sum, line) => sum + lineAmount(line), 0);

/** Reads a number; null if it is invalid, too high or ambiguous, such as "12,5" and "1.500". */
function amountIn(text: string, max: number): number | null {
  const value = readAmount(text);
  return value !== null && value >= 0 && value <= max ? value : null;
}

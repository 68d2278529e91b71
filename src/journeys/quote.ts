import { minor } from '@/core/amounts';
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { readAmount } from '@/lib/digits';

export type JourneyQuote = NonNullable<JourneyRequest['quote']>;
type QuoteLine = JourneyQuote['lines'][number];

/** A line as somebody types it, its price in whole units of the currency. */
export type TypedLine = Record<keyof QuoteLine, string>;

export const MOST_LINES = 15;

/** The lines with their prices in minor units; throws a sentence for what can't be read. */
export function readLines(lines: readonly TypedLine[]): QuoteLine[] {
  if (!lines.length || lines.length > MOST_LINES) throw new Error('اكتب من بند واحد إلى 15 بندًا.');
  return lines.map(({ label, quantity, unitPrice }) => {
    if (!label.trim()) throw new Error('اكتب وصف كل بند.');
    const count = amountIn(quantity, 1e6);
    const price = amountIn(unitPrice, 1e9);
    if (!count) throw new Error('اكتب كمية كل بند بالأرقام، مثل 2 أو 1.5.');
    if (price === null) throw new Error('اكتب سعر الوحدة بالأرقام، مثل 1500 أو 12.50.');
    return { label: label.trim(), quantity: count, unitPrice: minor(price) };
  });
}

/** In minor units. */
export const lineAmount = ({ quantity, unitPrice }: Omit<QuoteLine, 'label'>): number =>
  // 0.29 × 50 lies a hair below 14.5.
  Math.round(Number((unitPrice * quantity).toPrecision(15)));

export const totalOf = (lines: readonly QuoteLine[]): number =>
  lines.reduce((sum, line) => sum + lineAmount(line), 0);

/** Null for what is no number, or could mean two: "12,5" and "1.500" are refused, never guessed at. */
function amountIn(typed: string, most: number): number | null {
  const value = readAmount(typed);
  return value !== null && value >= 0 && value <= most ? value : null;
}

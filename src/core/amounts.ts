import { asciiDigits, decimalText, groupThousands, readFigure } from '@/lib/digits';

type Amount = number | null | undefined;

/** An amount in minor units: 12345 → "123.45 EGP", 110 → "1.1 EGP". */
export const money = (amount: Amount, currency = 'EGP'): string =>
  `${decimalText(Math.round(amount || 0) / 100, 2)} ${currency}`;

/** Minor units of an amount in major units: "4.35" → 435. Nothing is 0, and what is no number NaN. */
export function minor(value: string | Amount): number {
  const plain = String(value ?? '').replace(/[\u0660-\u0669]/g, asciiDigits);
  return Math.round(Number(plain) * 100);
}

/** A whole number: "1,235", or a dash when there is none. */
export const fmt = (value: Amount) =>
  value === null || value === undefined || Number.isNaN(value) ? '—' : groupThousands(value);

/** Whole Egyptian pounds. Payments count piastres, and have an `egp` of their own. */
export const egp = (value: Amount) => `${fmt(value)} ج.م`;

/** The number that was typed; 0 when it is none. */
export function numIn(text: unknown): number {
  const value = readFigure(String(text ?? ''));
  return value !== null && Number.isFinite(value) ? value : 0;
}

import { asciiDigits, decimalText, groupThousands, readLenientAmount } from '@/lib/digits';

type Amount = number | null | undefined;

/** Formats an amount in minor units: 12345 → "123.45 EGP", 110 → "1.1 EGP". */
export const money = (amount: Amount, currency = 'EGP'): string =>
  `${decimalText(Math.round(amount || 0) / 100, 2)} ${currency}`;

/** Converts major to minor units: "4.35" → 435. An empty value gives 0, a text that isn't a number NaN. */
export function minor(value: string | Amount): number {
  const plain = String(value ?? '').replace(/[\u0660-\u0669]/g, asciiDigits);
  return Math.round(Number(plain) * 100);
}

/** Formats a whole number: "1,235", or a dash if there is none. */
export const fmt = (value: Amount) =>
  value === null || value === undefined || Number.isNaN(value) ? '—' : groupThousands(value);

/** Formats an amount in whole Egyptian pounds. For piastres use `egp` in `shop/amounts.ts`. */
export const egp = (value: Amount) => `${fmt(value)} ج.م`;

/** Reads a typed number; 0 if the text isn't one. */
export function numIn(text: unknown): number {
  const value = readLenientAmount(String(text ?? ''));
  return value !== null && Number.isFinite(value) ? value : 0;
}

import { groupThousands, readDecimal } from '@/lib/digits';

type Amount = number | null | undefined;

/** An amount in minor units: 12345 → "123.45 EGP", 110 → "1.1 EGP". */
export function money(amount: Amount, currency = 'EGP'): string {
  const minor = Math.round(amount || 0);
  const [whole = '', part = ''] = (Math.abs(minor) / 100).toFixed(2).split('.');
  const decimals = part.replace(/0+$/, '');
  const sign = minor < 0 ? '-' : '';
  return `${sign}${groupThousands(Number(whole))}${decimals && `.${decimals}`} ${currency}`;
}

/** A whole number: "1,235", or a dash when there is none. */
export const fmt = (value: Amount) =>
  value === null || value === undefined || Number.isNaN(value) ? '—' : groupThousands(value);

/** Whole Egyptian pounds. */
export const egp = (value: Amount) => `${fmt(value)} ج.م`;

/** The number that was typed; 0 when it is none. A comma groups digits: "2,5" is 25. */
export function numIn(text: unknown): number {
  const value = readDecimal(String(text ?? '').replace(/[,\u066C]/g, ''));
  return value !== null && Number.isFinite(value) ? value : 0;
}

import { dateText } from '@/lib/dates';

/** "3 مايو 2026": a date for the team's texts, which are always Arabic, with marks that keep its order. */
export function arabicDay(value: unknown, month: 'short' | 'long'): string {
  const day = dateText(value, 'ar-EG-u-nu-latn', { day: 'numeric', month, year: 'numeric' });
  return day && `\u2067${day}\u2069`;
}

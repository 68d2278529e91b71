import { dateText } from '@/lib/dates';

/**
 * An Arabic date such as "3 مايو 2026", for texts by the team, which are never translated. Invisible marks
 * keep its parts in order.
 */
export function arabicDay(value: unknown, month: 'short' | 'long'): string {
  const day = dateText(value, 'ar-EG-u-nu-latn', { day: 'numeric', month, year: 'numeric' });
  return day && `\u2067${day}\u2069`;
}

import { dateText } from '@/lib/dates';

/**
 * "3 مايو 2026": what the team writes is dated in Arabic, whatever the language around it. The marks
 * keep its words in their order within an English line.
 */
export function arabicDay(value: unknown, month: 'short' | 'long'): string {
  const day = dateText(value, 'ar-EG-u-nu-latn', { day: 'numeric', month, year: 'numeric' });
  return day && `\u2067${day}\u2069`;
}

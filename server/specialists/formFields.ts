import { isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { httpsUrl } from '@/lib/httpsUrl';
import { CHECK_RESULTS } from '@/specialists/checks';

import { refuse, text, textUpTo } from '../http';

// These functions read form fields, which are sent as typed. All but `readChoice` accept an empty field.

/** Reads a number up to `most`. An empty field gives `blank`. */
export function readNumber(value: unknown, { most = 1e12, blank = 0 } = {}): number {
  if (value === undefined || value === null || value === '') return blank;
  const number = numberOf(value);
  return number >= 0 && number <= most ? number : refuse(400, 'راجع الأرقام المكتوبة.');
}

export function readDay(value: unknown): string {
  const date = text(value);
  return !date || isDay(date) ? date : refuse(400, 'اكتب التاريخ بصيغة YYYY-MM-DD.');
}

export const readLines = (value: unknown): string[] =>
  text(value)
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

export const isYes = (value: unknown): boolean => value === true || value === 'true';

export const readChoice = <T extends string>(options: readonly T[], value: unknown): T =>
  options.find((option) => option === value) ?? refuse(400, 'اختر من القائمة.');

export function readLink(value: unknown): string {
  const url = textUpTo(value, 1000);
  return !url || httpsUrl(url) ? url : refuse(400, 'اكتب الرابط كاملًا، ويبدأ بـ https.');
}

export const readPhoto = (value: unknown): string =>
  /^\/media\/[\w-]+\.jpg$/.test(text(value)) ? text(value) : readLink(value);

/** Reads the condition of each part, which is "unknown" unless it was sent. */
export function readChecks(parts: readonly string[], value: unknown): Record<string, string> {
  const results = isRecord(value) ? value : {};
  return Object.fromEntries(
    parts.map((part) => [part, readChoice(CHECK_RESULTS, results[part] || 'unknown')]),
  );
}

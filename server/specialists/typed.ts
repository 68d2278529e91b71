import { isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { httpsUrl } from '@/lib/httpsUrl';
import { CHECK_RESULTS } from '@/specialists/checks';

import { refuse, text, textUpTo } from '../http';

// These functions read form fields, which are sent as typed. All but `oneOf` accept an empty field.

/** Reads a number up to `most`. An empty field gives `blank`. */
export function amount(value: unknown, { most = 1e12, blank = 0 } = {}): number {
  if (value === undefined || value === null || value === '') return blank;
  const typed = numberOf(value);
  return typed >= 0 && typed <= most ? typed : refuse(400, 'راجع الأرقام المكتوبة.');
}

export function day(value: unknown): string {
  const typed = text(value);
  return !typed || isDay(typed) ? typed : refuse(400, 'اكتب التاريخ بصيغة YYYY-MM-DD.');
}

export const lines = (value: unknown): string[] =>
  text(value)
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

export const isYes = (value: unknown): boolean => value === true || value === 'true';

export const oneOf = <T extends string>(known: readonly T[], value: unknown): T =>
  known.find((one) => one === value) ?? refuse(400, 'اختر من القائمة.');

export function link(value: unknown): string {
  const typed = textUpTo(value, 1000);
  return !typed || httpsUrl(typed) ? typed : refuse(400, 'اكتب الرابط كاملًا، ويبدأ بـ https.');
}

export const photo = (value: unknown): string =>
  /^\/media\/[\w-]+\.jpg$/.test(text(value)) ? text(value) : link(value);

/** Reads the condition of each part, which is "unknown" unless it was sent. */
export function checks(parts: readonly string[], value: unknown): Record<string, string> {
  const results = isRecord(value) ? value : {};
  return Object.fromEntries(
    parts.map((part) => [part, oneOf(CHECK_RESULTS, results[part] || 'unknown')]),
  );
}

import { isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { httpsUrl } from '@/lib/httpsUrl';
import { CHECK_RESULTS } from '@/specialists/checks';

import { refuse, text, textUpTo } from '../http';

// These read the fields of forms, which are sent as they were typed.

/** A number up to `most`; `blank` for an empty field. */
export function amount(value: unknown, { most = 1e12, blank = 0 } = {}): number {
  if (value === undefined || value === null || value === '') return blank;
  const typed = numberOf(value);
  return typed >= 0 && typed <= most ? typed : refuse(400, 'راجع الأرقام المكتوبة.');
}

/** "YYYY-MM-DD", or empty. */
export function day(value: unknown): string {
  const typed = text(value);
  return !typed || isDay(typed) ? typed : refuse(400, 'اكتب التاريخ بصيغة YYYY-MM-DD.');
}

/** The text's lines, without the empty ones. */
export const lines = (value: unknown): string[] =>
  text(value)
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

export const isYes = (value: unknown): boolean => value === true || value === 'true';

export const oneOf = <T extends string>(known: readonly T[], value: unknown): T =>
  known.find((one) => one === value) ?? refuse(400, 'اختر من القائمة.');

/** An https link, or empty. */
export function link(value: unknown): string {
  const typed = textUpTo(value, 1000);
  return !typed || httpsUrl(typed) ? typed : refuse(400, 'اكتب الرابط كاملًا، ويبدأ بـ https.');
}

/** A picture that was uploaded here, or a link to one. */
export const photo = (value: unknown): string =>
  /^\/media\/[\w-]+\.jpg$/.test(text(value)) ? text(value) : link(value);

/** The condition of each part; "unknown" if none is given. */
export const checks = (parts: readonly string[], value: unknown): Record<string, string> =>
  Object.fromEntries(
    parts.map((part) => [
      part,
      oneOf(CHECK_RESULTS, (isRecord(value) && value[part]) || 'unknown'),
    ]),
  );

import { isRecord } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';

import { iso, refuse, text } from '../../http';
import type { Desk } from '../family';

export const SHORT = 200;
export const LONG = 3000;

/** Something that has to be written. */
export function words(value: unknown, most = SHORT): string {
  const typed = text(value);
  return typed && typed.length <= most ? typed : refuse(400, 'راجع الحقول المطلوبة وطولها.');
}

/** The same where nothing may stand, too. */
export const note = (value: unknown): string => (text(value) ? words(value, LONG) : '');

/** A whole number in bounds, perhaps written as a text. */
export function whole(value: unknown, least: number, most = 1e12): number {
  const typed = numberOf(value);
  return Number.isSafeInteger(typed) && typed >= least && typed <= most
    ? typed
    : refuse(400, 'راجع القيمة الرقمية.');
}

export function comingTime({ now }: Desk, value: unknown): string {
  const time = typeof value === 'string' ? timeOf(value) : null;
  return time !== null && time > Date.parse(now) ? iso(time) : refuse(400, 'اختر تاريخًا مستقبليًا.');
}

export const recordsIn = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];

import { isClock } from '@/lib/dates';
import { deny } from '@/lib/deny';
import { numberOf } from '@/lib/digits';

/**
 * How the rules read what somebody sent: each gives the value in its proper form, or throws the
 * sentence that tells what is wrong with it.
 */
export type Body = Readonly<Record<string, unknown>>;

/** One line of text; nothing sent is the empty text. */
export function readText(value: unknown, min: number, max: number, label = 'النص'): string {
  const isText = typeof value !== 'object' || value === null;
  const text = isText ? oneLine(String(value ?? '')) : null;
  return text !== null && text.length >= min && text.length <= max
    ? text
    : deny(`${label}: من ${min} إلى ${max} حرف.`);
}

/** A whole number, perhaps written as text. An empty field is 0, a missing one is no number. */
export function sentWhole(value: unknown, min: number, max: number, label = 'الرقم'): number {
  const number = value === null || value === '' ? 0 : numberOf(value);
  return Number.isSafeInteger(number) && number >= min && number <= max
    ? number
    : deny(`${label} خارج النطاق المسموح.`);
}

/** Minor units. */
export const sentAmount = (value: unknown, label: string): number =>
  sentWhole(value, 0, 1_000_000_000, label);

/** Nothing for an empty field, which withdraws what it stands for: 0 makes it free. */
export const readOptional = (value: unknown, max: number, label: string): number | undefined =>
  isEmpty(value) ? undefined : sentWhole(value, 0, max, label);

export const isMissing = (value: unknown): boolean => value === undefined || value === null;

export const isEmpty = (value: unknown): boolean => isMissing(value) || value === '';

/** A time of day: "HH:MM". */
export function readClock(value: unknown): string {
  const text = String(value);
  return isClock(text) ? text : deny('الوقت بصيغة HH:MM.');
}

/** Milliseconds since the epoch of an ISO time; NaN for anything else. */
export const readTime = (value: unknown): number =>
  typeof value === 'string' && /^\d{4}-\d{2}-\d{2}(T|$)/.test(value) ? Date.parse(value) : NaN;

/** Days of the week, from 0 for Sunday, each once. */
export const readWeekdays = (days: readonly unknown[], label: string): number[] =>
  distinct(days.map((day) => sentWhole(day, 0, 6, label)));

/** What was sent as a list; none for anything else. */
export const listIn = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** The entries of what was sent as a table; none when nothing was. */
export const entriesIn = (value: unknown): [string, unknown][] => Object.entries(value ?? {});

/** What was sent as a record. */
export const fieldsIn = (value: unknown): Body => Object.fromEntries(entriesIn(value));

export const distinct = <T>(items: readonly T[]): T[] => [...new Set(items)];

// eslint-disable-next-line no-control-regex
const oneLine = (text: string) => text.replace(/[\u0000-\u001F\u007F]/g, ' ').trim();

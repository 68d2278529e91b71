import { isClockTime } from '@/lib/dates';
import { deny } from '@/lib/deny';
import { numberOf } from '@/lib/digits';

/** The body of a request. The functions below read its values, or throw a message about what is wrong. */
export type Body = Readonly<Record<string, unknown>>;

/** Reads a text as one line. A missing value counts as an empty string. */
export function readText(value: unknown, min: number, max: number, label = 'النص'): string {
  const isObject = typeof value === 'object' && value !== null;
  const text = isObject ? '' : oneLine(String(value ?? ''));
  if (isObject || text.length < min || text.length > max) {
    return deny(`${label}: من ${min} إلى ${max} حرف.`);
  }
  return text;
}

/** Reads a whole number, also from text. An empty text or null counts as 0; undefined is refused. */
export function readInteger(value: unknown, min: number, max: number, label = 'الرقم'): number {
  const number = value === null || value === '' ? 0 : numberOf(value);
  return Number.isSafeInteger(number) && number >= min && number <= max
    ? number
    : deny(`${label} خارج النطاق المسموح.`);
}

/** Reads an amount in minor units. */
export const readMoney = (value: unknown, label: string): number =>
  readInteger(value, 0, 1_000_000_000, label);

/** Reads a service's fee or percentage. An empty field removes the service; 0 makes it free. */
export const readOptionalInteger = (
  value: unknown,
  max: number,
  label: string,
): number | undefined => (isEmpty(value) ? undefined : readInteger(value, 0, max, label));

export const isMissing = (value: unknown): boolean => value === undefined || value === null;

export const isEmpty = (value: unknown): boolean => isMissing(value) || value === '';

/** Reads a time of day, "HH:MM". */
export function readClock(value: unknown): string {
  const text = String(value);
  return isClockTime(text) ? text : deny('الوقت بصيغة HH:MM.');
}

/** Milliseconds since the epoch of an ISO time; NaN for anything else. */
export const readTime = (value: unknown): number =>
  typeof value === 'string' && /^\d{4}-\d{2}-\d{2}(T|$)/.test(value) ? Date.parse(value) : NaN;

/** Days of the week, from 0 for Sunday, each once. */
export const readWeekdays = (days: readonly unknown[], label: string): number[] =>
  distinct(days.map((day) => readInteger(day, 0, 6, label)));

/** The value if it is a list, else an empty list. */
export const listIn = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** The entries of an object; none if the value is missing. */
export const entriesIn = (value: unknown): [string, unknown][] => Object.entries(value ?? {});

/** The fields of an object; none if the value is missing. */
export const fieldsIn = (value: unknown): Body => Object.fromEntries(entriesIn(value));

export const distinct = <T>(items: readonly T[]): T[] => [...new Set(items)];

// eslint-disable-next-line no-control-regex
const oneLine = (text: string) => text.replace(/[\u0000-\u001F\u007F]/g, ' ').trim();

import { DAY } from './durations';

/** Milliseconds since the epoch, or null if the value isn't a valid time. */
export function timeOf(value: unknown): number | null {
  if (value === null || value === undefined || value === '') return null;
  const time = value instanceof Date ? value.getTime() : new Date(value as string).getTime();
  return Number.isFinite(time) ? time : null;
}

/** "2026-05-31T14:30" in the phone's time zone; empty if the value isn't a valid time. */
export function localMoment(value: unknown): string {
  const time = timeOf(value);
  if (time === null) return '';
  const shift = new Date(time).getTimezoneOffset() * 60_000;
  return new Date(time - shift).toISOString().slice(0, 16);
}

/** The time this many days from now, as an ISO string. */
export const inDays = (days: number): string => new Date(Date.now() + days * DAY).toISOString();

/** True for an existing date in the form "2026-05-31". Some engines read 30 February as 2 March. */
export const isDay = (value: unknown): value is string =>
  typeof value === 'string' &&
  /^\d{4}-\d\d-\d\d$/.test(value) &&
  new Date(timeOf(value) ?? 0).toISOString().startsWith(value);

/** The day to save from a form. If it hasn't changed, the stored text with its time of day is kept. */
export function dayAsStored(day: string | null, storedDay = ''): string {
  if (!day) return '';
  return storedDay.startsWith(day) ? storedDay : day;
}

/**
 * Milliseconds since the epoch. A day without a time means `clock` on that day in the phone's time zone:
 * servers send it as midnight in UTC, which is still the day before in America.
 */
export function timeOnDay(value: unknown, clock: string): number | null {
  const [, day] = /^(\d{4}-\d\d-\d\d)(T00:00(:00(\.0+)?)?Z)?$/.exec(String(value)) ?? [];
  return timeOf(day ? `${day}T${clock}` : value);
}

/** True for a time such as "14:30". The phone's engine would read "25:70" as 02:10 on the next day. */
export const isClockTime = (text: string): boolean => /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

/** A typed day and time in the phone's time zone as an ISO string; null if either is invalid. */
export const typedMoment = (day: string, clock: string): string | null =>
  isDay(day) && isClockTime(clock) ? new Date(`${day}T${clock}:00`).toISOString() : null;

/** Formats a date for a locale; empty if the value isn't a valid time. */
export function dateText(
  value: unknown,
  locale: string,
  options: Intl.DateTimeFormatOptions,
): string {
  const time = options.hour ? timeOf(value) : timeOnDay(value, '12:00');
  return time === null ? '' : formatterFor(locale, options).format(time);
}

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Caches the formatters: creating one takes a phone longer than formatting many dates. */
function formatterFor(locale: string, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat {
  const key = locale + JSON.stringify(options);
  const cachedFormatter = formatters.get(key);
  if (cachedFormatter) return cachedFormatter;
  const formatter = new Intl.DateTimeFormat(locale, options);
  formatters.set(key, formatter);
  return formatter;
}

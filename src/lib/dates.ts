import { DAY } from './durations';

/** Milliseconds since the epoch, or null for anything that is no time. */
export function timeOf(value: unknown): number | null {
  if (value === null || value === undefined || value === '') return null;
  const time = value instanceof Date ? value.getTime() : new Date(value as string).getTime();
  return Number.isFinite(time) ? time : null;
}

/** "2026-05-31T14:30" by the phone's own clock; the empty text for anything that is no time. */
export function localMoment(value: unknown): string {
  const time = timeOf(value);
  if (time === null) return '';
  const shift = new Date(time).getTimezoneOffset() * 60_000;
  return new Date(time - shift).toISOString().slice(0, 16);
}

/** So many days from now, as an ISO text. */
export const inDays = (days: number): string => new Date(Date.now() + days * DAY).toISOString();

/** A day of the calendar, as "2026-05-31". A platform may read 30 February as 2 March. */
export const isDay = (value: unknown): value is string =>
  typeof value === 'string' &&
  /^\d{4}-\d\d-\d\d$/.test(value) &&
  new Date(timeOf(value) ?? 0).toISOString().startsWith(value);

/** A form's day, empty for none; with the hour that it was stored with, where it is still that day. */
export const dayAsStored = (day: string | null, stored = ''): string =>
  day && stored.startsWith(day) ? stored : (day ?? '');

/**
 * A day without a time, at this hour of the phone's own clock; any other time as it is. Servers keep such a
 * day as its midnight in UTC: two at night in Cairo, the day before in America.
 */
export function timeOnDay(value: unknown, clock: string): number | null {
  const [, day] = /^(\d{4}-\d\d-\d\d)(T00:00(:00(\.0+)?)?Z)?$/.exec(String(value)) ?? [];
  return timeOf(day ? `${day}T${clock}` : value);
}

/** A time of day, as "14:30". The phone's engine reads "25:70" as ten past two of the next day. */
export const isClock = (text: string): boolean => /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

/** A typed day and time of day by the phone's own clock, as an ISO text; null where either is none. */
export const typedMoment = (day: string, clock: string): string | null =>
  isDay(day) && isClock(clock) ? new Date(`${day}T${clock}:00`).toISOString() : null;

/** A date in the words of a locale; the empty text for anything that is no time. */
export function dateText(
  value: unknown,
  locale: string,
  options: Intl.DateTimeFormatOptions,
): string {
  const time = options.hour ? timeOf(value) : timeOnDay(value, '12:00');
  return time === null ? '' : writer(locale, options).format(time);
}

const writers = new Map<string, Intl.DateTimeFormat>();

/** Making one takes a phone longer than all it will ever write. */
function writer(locale: string, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat {
  const key = locale + JSON.stringify(options);
  let known = writers.get(key);
  if (!known) writers.set(key, (known = new Intl.DateTimeFormat(locale, options)));
  return known;
}

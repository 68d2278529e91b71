import { DAY, HOUR } from '@/lib/durations';

/** Cairo's offset from UTC in winter, for devices without time zone data. */
const OFFSET = 2 * HOUR;

/** The date and time in Cairo: `day` is midnight UTC of the date, `minutes` counts from midnight in Cairo. */
export function cairo(time: string): { day: number; minutes: number } {
  const instant = Date.parse(time);
  try {
    const parts = new Map(
      cairoFormatter()
        .formatToParts(instant)
        .map(({ type, value }) => [type, +value]),
    );
    const part = (type: Intl.DateTimeFormatPartTypes) => parts.get(type) ?? NaN;
    const day = Date.UTC(part('year'), part('month') - 1, part('day'));
    const minutes = (part('hour') % 24) * 60 + part('minute');
    if (Number.isFinite(day + minutes)) return { day, minutes };
  } catch {
    // The fixed offset below replaces the missing time zone data.
  }
  const local = instant + OFFSET;
  return { day: local - (local % DAY), minutes: Math.floor((local % DAY) / 60_000) };
}

let formatter: Intl.DateTimeFormat | undefined;

const cairoFormatter = () =>
  (formatter ??= new Intl.DateTimeFormat('en-US', {
    timeZone: 'Africa/Cairo',
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  }));

/** The minutes from midnight to a time "HH:MM". */
export function minutesOf(clock: string): number {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  return hours * 60 + minutes;
}

/** Formats a day as "YYYY-MM-DD". */
export const dateOf = (day: number): string => new Date(day).toISOString().slice(0, 10);

/** Midnight UTC of a date; NaN if there is no such date, like the 30th of February. */
export function dayOf(date: string): number {
  const day = /^\d{4}-\d{2}-\d{2}$/.test(date) ? Date.parse(date) : NaN;
  return Number.isFinite(day) && dateOf(day) === date ? day : NaN;
}

/** The weekday; 0 is Sunday. */
export const weekdayOf = (day: number): number => new Date(day).getUTCDay();

/** The end of a promised delivery day: the evening in Cairo. */
export const eveningOf = (date: string): string => `${date}T19:00:00.000Z`;

import type { StayRange } from '@/core/wire/stay';
import { DAY } from '@/lib/durations';

// Days are texts as "2026-05-31": they compare as they are, and belong to no time zone.

const timeOf = (day: string) => Date.parse(`${day}T00:00:00Z`);
const dayAt = (time: number) => new Date(time).toISOString().slice(0, 10);

export const addDays = (day: string, count: number): string => dayAt(timeOf(day) + count * DAY);

export const nightsOf = ({ start, end }: StayRange): number =>
  Math.round((timeOf(end) - timeOf(start)) / DAY);

/** Whether the night that begins on a day is among them. */
export const includes = ({ start, end }: StayRange, day: string): boolean =>
  start <= day && day < end;

export const overlap = (a: StayRange, b: StayRange): boolean => a.start < b.end && b.start < a.end;

export interface Month {
  /** "2026-05" */
  name: string;
  /** Empty places before the first day, in a week that begins on Saturday. */
  before: number;
  days: string[];
}

/** The month so many months after that of a day. */
export function monthAfter(today: string, months: number): Month {
  const first = new Date(`${today.slice(0, 7)}-01T00:00:00Z`);
  first.setUTCMonth(first.getUTCMonth() + months);
  const name = first.toISOString().slice(0, 7);
  const count = new Date(Date.UTC(first.getUTCFullYear(), first.getUTCMonth() + 1, 0)).getUTCDate();
  return {
    name,
    before: (first.getUTCDay() + 1) % 7,
    days: Array.from({ length: count }, (_, at) => `${name}-${String(at + 1).padStart(2, '0')}`),
  };
}

/** What somebody picks: the day of arrival, then that of departure. */
export interface Picked {
  start: string;
  /** The empty text until it is picked. */
  end: string;
}

export function pick(picked: Picked | null, day: string): Picked {
  const isDeparture = picked && !picked.end && day > picked.start;
  return isDeparture ? { start: picked.start, end: day } : { start: day, end: '' };
}

/** Both days, once there are both. */
export const rangeOf = (picked: Picked | null): StayRange | null => (picked?.end ? picked : null);

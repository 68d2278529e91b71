import type { StayRange } from '@/core/wire/stay';
import { DAY } from '@/lib/durations';

// Days are texts such as "2026-05-31", which can be compared and have no time zone.

const timeOf = (day: string) => Date.parse(`${day}T00:00:00Z`);
const dayAt = (time: number) => new Date(time).toISOString().slice(0, 10);

export const addDays = (day: string, count: number): string => dayAt(timeOf(day) + count * DAY);

export const nightsOf = ({ start, end }: StayRange): number =>
  Math.round((timeOf(end) - timeOf(start)) / DAY);

/** Whether the range includes the night that begins on this day. */
export const includesNight = ({ start, end }: StayRange, day: string): boolean =>
  start <= day && day < end;

export const overlap = (a: StayRange, b: StayRange): boolean => a.start < b.end && b.start < a.end;

export interface Month {
  /** "2026-05" */
  name: string;
  /** Empty cells before the first day, in a week that begins on Saturday. */
  blankCells: number;
  days: string[];
}

/** The month that is `months` after the current one. */
export function monthAfter(today: string, months: number): Month {
  const first = new Date(`${today.slice(0, 7)}-01T00:00:00Z`);
  first.setUTCMonth(first.getUTCMonth() + months);
  const name = first.toISOString().slice(0, 7);
  const count = new Date(Date.UTC(first.getUTCFullYear(), first.getUTCMonth() + 1, 0)).getUTCDate();
  return {
    name,
    blankCells: (first.getUTCDay() + 1) % 7,
    days: Array.from({ length: count }, (_, i) => `${name}-${String(i + 1).padStart(2, '0')}`),
  };
}

/** The picked days of arrival and departure. */
export interface PickedDays {
  start: string;
  /** Empty until it is picked. */
  end: string;
}

export function pickDay(pickedDays: PickedDays | null, day: string): PickedDays {
  const isDeparture = pickedDays && !pickedDays.end && day > pickedDays.start;
  return isDeparture ? { start: pickedDays.start, end: day } : { start: day, end: '' };
}

/** The picked range; null until both days are picked. */
export const rangeOf = (pickedDays: PickedDays | null): StayRange | null =>
  pickedDays?.end ? pickedDays : null;

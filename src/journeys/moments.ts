import { localMoment } from '@/lib/dates';
import { DAY } from '@/lib/durations';

/** A date and a time of day as they are typed, by the phone's own clock. */
export interface TypedMoment {
  day: string;
  clock: string;
}

/** As an ISO time; throws a sentence for what is none. */
export function isoOf({ day, clock }: TypedMoment): string {
  const date = /^(\d{4})-(\d\d)-(\d\d)$/.exec(day);
  const time = /^([01]\d|2[0-3]):([0-5]\d)$/.exec(clock);
  if (!date || !time) throw new Error('أدخل تاريخ YYYY-MM-DD ووقت HH:MM صحيحين.');
  const [year = 0, month = 0, dayOfMonth = 0] = date.slice(1).map(Number);
  const [hours, minutes] = time.slice(1).map(Number);
  const moment = new Date(year, month - 1, dayOfMonth, hours, minutes);
  // 30 February would be a day in March.
  const real =
    moment.getFullYear() === year &&
    moment.getMonth() === month - 1 &&
    moment.getDate() === dayOfMonth;
  if (!real) throw new Error('التاريخ غير صالح.');
  return moment.toISOString();
}

export const tomorrowAt = (clock: string): TypedMoment => ({
  day: localMoment(Date.now() + DAY).slice(0, 10),
  clock,
});

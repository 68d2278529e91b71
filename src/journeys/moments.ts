import { isClockTime, localMoment, typedMoment } from '@/lib/dates';
import { DAY } from '@/lib/durations';

/** A typed date and time of day, in the phone's time zone. */
export interface TypedMoment {
  day: string;
  clock: string;
}

/**
 * Converts a typed date and time to an ISO time; throws an error message if it is incomplete or impossible.
 */
export function isoOf({ day, clock }: TypedMoment): string {
  if (!/^\d{4}-\d\d-\d\d$/.test(day) || !isClockTime(clock)) {
    throw new Error('أدخل تاريخ YYYY-MM-DD ووقت HH:MM صحيحين.');
  }
  const moment = typedMoment(day, clock);
  if (!moment) throw new Error('التاريخ غير صالح.');
  return moment;
}

export const tomorrowAt = (clock: string): TypedMoment => ({
  day: localMoment(Date.now() + DAY).slice(0, 10),
  clock,
});

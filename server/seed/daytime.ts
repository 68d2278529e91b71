import { HOUR } from '@/lib/durations';
import { cairo } from '@/shop/rules/cairo';

import { iso } from '../http';

/** The first hour of the day for meetings, and the number of hours in which they can begin. */
const FIRST_HOUR = 10;
const HOURS = 10;

/**
 * Moves a time to a full hour between 10 a.m. and 7 p.m. in Egypt, so that seeded meetings are by day
 * whenever the marketplace starts. Times that are several hours apart stay different.
 */
export function toDaytime(moment: number): number {
  const fullHour = Math.round(moment / HOUR) * HOUR;
  const hour = Math.floor(cairo(iso(fullHour)).minutes / 60);
  const newHour = FIRST_HOUR + Math.floor((hour * HOURS) / 24);
  return fullHour + (newHour - hour) * HOUR;
}

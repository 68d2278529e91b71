import { HOUR } from '@/lib/durations';
import { cairo } from '@/shop/rules/cairo';

import { iso } from '../http';

const FIRST = 10;
const HOURS = 10;

/**
 * Moves a time to a full hour between 10 a.m. and 7 p.m. in Egypt, so that seeded meetings are by day
 * whenever the marketplace starts. Times that are several hours apart stay different.
 */
export function daytime(moment: number): number {
  const at = Math.round(moment / HOUR) * HOUR;
  const hour = Math.floor(cairo(iso(at)).minutes / 60);
  return at + (FIRST + Math.floor((hour * HOURS) / 24) - hour) * HOUR;
}

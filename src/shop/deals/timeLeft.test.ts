/*
 * Checks the countdown sentence at its boundaries, with a fixed `now` so that no real clock is
 * involved. Part seconds are dropped: 59,999 ms gives 00:00:59.
 */
import { DAY, HOUR } from '@/lib/durations';

import { timeLeft } from './timeLeft';

const now = Date.parse('2026-03-01T12:00:00Z');
const later = (ms: number) => new Date(now + ms).toISOString();

// 306,000 ms is 306 seconds, hence the 05:06 after the four hours.
test.each([
  [59_999, undefined, 'ينتهي خلال 00:00:59'],
  [DAY, undefined, 'ينتهي خلال 1 يوم 00:00:00'],
  [DAY - 1000, undefined, 'ينتهي خلال 23:59:59'],
  [3 * DAY + 4 * HOUR + 306_000, undefined, 'ينتهي خلال 3 يوم 04:05:06'],
  [5 * DAY, 2 * HOUR, 'يبدأ خلال 02:00:00'],
  // `starts` is now, so the deal has begun.
  [HOUR, 0, 'ينتهي خلال 01:00:00'],
  [-1, undefined, 'انتهى العرض'],
])('timeLeft of a deal that ends in %i ms and starts in %s is "%s"', (ends, starts, text) => {
  expect(timeLeft(now, later(ends), starts === undefined ? undefined : later(starts)).text).toBe(
    text,
  );
});

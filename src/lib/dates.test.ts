/*
 * Loads the date functions anew for each time zone and checks that a bare day, or midnight in UTC,
 * stays on its calendar day.
 */
import { runInThisContext } from 'node:vm';

/** `dates.ts` in the given time zone. Jest's `process.env` is a copy: changing it doesn't affect node. */
function datesIn(zone: string): typeof import('./dates') {
  runInThisContext(`process.env.TZ = '${zone}'`);
  // The module caches formatters by locale and options, not by zone, so an old copy could go on
  // using the previous zone.
  jest.resetModules();
  return require('./dates');
}

const originalZone = process.env.TZ;
afterAll(
  () =>
    void runInThisContext(
      originalZone ? `process.env.TZ = '${originalZone}'` : 'delete process.env.TZ',
    ),
);

test.each(['Africa/Cairo', 'Pacific/Kiritimati', 'Pacific/Honolulu'])(
  'dateText and timeOnDay keep a day without a time on the same day in %s',
  (zone) => {
    const { dateText, timeOnDay } = datesIn(zone);
    // In Honolulu, the second value is 14:00 on 9 February.
    for (const day of ['2026-02-10', '2026-02-10T00:00:00.000Z']) {
      expect(dateText(day, 'en-GB', { dateStyle: 'long' })).toBe('10 February 2026');
      expect(new Date(timeOnDay(day, '09:00')!).toString()).toMatch(/^Tue Feb 10 2026 09:00:00/);
    }
    // With a real time of day, the clock argument is ignored.
    const moment = '2026-02-10T07:30:00.000Z';
    expect(timeOnDay(moment, '09:00')).toBe(Date.parse(moment));
  },
);

/*
 * Checks `num` and `ago` at the values where their output changes form, and with input that is no
 * number or time.
 */
import { DAY, HOUR } from '@/lib/durations';

import { ago, num } from './format';

test.each([
  [1234567.891, '1,234,567.891'],
  ['2500', '2,500'],
  [-1250.5, '-1,250.5'],
  [0.1 + 0.2, '0.3'],
  [0, '0'],
  [undefined, '—'],
  [null, '—'],
  ['abc', '—'],
])('`num` of %p is %s', (value, text) => expect(num(value)).toBe(text));

const SECOND = 1000;
const MINUTE = 60 * SECOND;

// A time in the future counts as now. 59.5 minutes round to 60, and so to one hour; 29.5 days
// round to 30, which gives the date.
test.each([
  [-DAY, 'الآن'],
  [30 * SECOND, 'الآن'],
  [60 * SECOND, 'منذ دقيقة'],
  [90 * SECOND, 'منذ دقيقتين'],
  [10 * MINUTE, 'منذ 10 دقائق'],
  [11 * MINUTE, 'منذ 11 دقيقة'],
  [59.5 * MINUTE, 'منذ ساعة'],
  [2 * HOUR, 'منذ ساعتين'],
  [5 * HOUR, 'منذ 5 ساعات'],
  [23 * HOUR, 'منذ 23 ساعة'],
  [23.5 * HOUR, 'أمس'],
  [30 * HOUR, 'أمس'],
  [36 * HOUR, 'منذ يومين'],
  [10 * DAY, 'منذ 10 أيام'],
  [11 * DAY, 'منذ 11 يومًا'],
  [29.5 * DAY, '١ يونيو ٢٠٢٥'],
])('`ago` for %d ms is %s', (before, text) => {
  // Months count from 0, so this is 1 July.
  const now = new Date(2025, 6, 1).getTime();
  expect(ago(new Date(now - before).toISOString(), now)).toBe(text);
});

test('`ago` returns an empty string for anything that is no time', () => {
  for (const value of [undefined, null, '', 'soon']) expect(ago(value)).toBe('');
});

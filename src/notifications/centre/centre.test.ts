/*
 * Tests the pure functions behind the notification list: times and day groups, filters and counts,
 * the order of rows, looks and swipes. Most cases sit right at a limit, so they fix where
 * rounding, grouping or a swipe begins. The fixtures for counts and items are shared between
 * tests, so the functions must return new values and leave their input alone.
 */
import { readNotifications } from '@/core/wire/notification';

import { filterQuery, offeredFilters, withUnread } from './filters';
import { lookOf } from './look';
import { rowsOf, withNewest, type Row } from './rows';
import { isSwipe, swipeDirection } from './swipe';
import { dayGroup, relTime } from './when';

// In June no country changes its clocks.
const june = (day: number, hour: number, minute = 0, second = 0) =>
  new Date(2026, 5, day, hour, minute, second);

// Ages are rounded: 29 seconds is still now, 30 seconds is one minute, 59 minutes 36 seconds is
// one hour and 90 minutes is two hours, even across midnight. A time slightly in the future is
// also now. Older entries go by calendar day, not by hours: 35 hours ago can be yesterday, while
// 31 hours ago is already a date because two midnights lie between.
test.each([
  [june(10, 12, 0, 30), june(10, 12), 'الآن', 'now'],
  [june(10, 12, 0, 29), june(10, 12, 0, 58), 'الآن', 'now'],
  [june(10, 12), june(10, 12, 0, 30), 'منذ 1 د', '1m ago'],
  [june(10, 12), june(10, 12, 59, 36), 'منذ 1 س', '1h ago'],
  [june(9, 23, 30), june(10, 1), 'منذ 2 س', '2h ago'],
  [june(10, 0, 30), june(10, 23), 'منذ 23 س', '23h ago'],
  [june(9, 9), june(10, 20), 'أمس 9:00 ص', 'Yesterday 9:00'],
  [june(8, 20), june(10, 3), '8 يونيو', '8 Jun'],
])('relTime of %s, seen at %s, is %s', (date, now, arabic, english) => {
  const text = (en: boolean) => relTime(date.toISOString(), en, now.getTime());
  expect([text(false), text(true)]).toEqual([arabic, english]);
});

// Seen on 10 June, the week reaches back to the first moment of 4 June, which makes seven calendar
// days with today; one millisecond earlier is older.
test.each([
  [june(10, 0), 'today'],
  [june(9, 23, 59), 'yesterday'],
  [june(4, 0), 'week'],
  [new Date(june(4, 0).getTime() - 1), 'older'],
])('dayGroup of %s is %s', (time, day) => {
  expect(dayGroup(time.toISOString(), june(10, 15))).toBe(day);
});

test('an invalid time has no text and counts as older', () => {
  expect([relTime('soon', false), dayGroup('soon')]).toEqual(['', 'older']);
});

test('filterQuery has the parameters of each filter', () => {
  expect(filterQuery('all')).toBe('v=2&limit=30');
  // The ampersand in the cursor must be escaped, or the server would read a separate parameter.
  expect(filterQuery('unread', 'a&b')).toBe('v=2&limit=30&unread=1&cursor=a%26b');
  expect(filterQuery('orders')).toBe('v=2&limit=30&tab=orders');
});

/**
 * One tab with unread notifications, one with read ones only and one that is empty. The tabs
 * business and tavrio have no entry at all, which must count as empty too.
 */
const counts = {
  unread: 3,
  byTab: {
    mine: { total: 9, unread: 3 },
    alerts: { total: 4, unread: 0 },
    orders: noNotifications(),
  },
};
function noNotifications() {
  return { total: 0, unread: 0 };
}

test('filters without notifications are not offered, unless one is chosen', () => {
  // The empty orders tab is listed because it is the chosen one.
  const filters = offeredFilters('orders', counts).map(({ value, count }) => [value, count]);
  expect(filters).toEqual([
    ['all', 3],
    ['unread', 0],
    ['mine', 3],
    ['alerts', 0],
    ['orders', 0],
  ]);
});

test('withUnread changes the counts, but never below zero', () => {
  expect(withUnread(counts, 'mine', -1)).toMatchObject({
    unread: 2,
    byTab: { mine: { unread: 2 } },
  });
  expect(withUnread(counts, 'alerts', -1).byTab.alerts).toEqual({ total: 4, unread: 0 });
});

/**
 * Id 1 is the newest, and each following id is a second older. Ids 1 to 5 are urgent and 6 is not,
 * so there are two more urgent ones than the three shown at first.
 */
const { items } = readNotifications({
  items: [1, 2, 3, 4, 5, 6].map((id) => ({
    id,
    title: '',
    at: new Date(Date.now() - id * 1000).toISOString(),
    priority: id < 6 ? 1 : 3,
  })),
});
const names = (rows: Row[]) =>
  rows.map((row) => (row.kind === 'item' ? `${row.key}${row.pinned ? '!' : ''}` : row.kind));

test('three urgent notifications are on top; the others stay under their day until all are shown', () => {
  expect(names(rowsOf(items, 'all', { open: true, showsAll: false }))).toEqual([
    'urgent',
    '1!',
    '2!',
    '3!',
    'more',
    'day',
    '4',
    '5',
    '6',
  ]);
  // The "more" row remains when all are shown, so that the group can be shortened again.
  expect(names(rowsOf(items, 'all', { open: true, showsAll: true }))).toEqual([
    'urgent',
    '1!',
    '2!',
    '3!',
    '4!',
    '5!',
    'more',
    'day',
    '6',
  ]);
  // A closed group hides its first three notifications but not 4 and 5, which keep their place
  // under the day.
  expect(names(rowsOf(items, 'all', { open: false, showsAll: false }))).toEqual([
    'urgent',
    'day',
    '4',
    '5',
    '6',
  ]);
  expect(names(rowsOf(items, 'mine', { open: true, showsAll: false }))[0]).toBe('day');
});

test('withNewest replaces the first page and keeps the entries below it', () => {
  const first = items.slice(1, 3);
  // Id 1 stood above the new first page and is missing from it, so it goes; 4 to 6 follow its last
  // entry and stay.
  expect(withNewest(items, first, true).map(({ id }) => id)).toEqual([2, 3, 4, 5, 6]);
  expect(withNewest(items, first, false)).toEqual(first);
});

test('lookOf takes the icon from the event and the background from the kind', () => {
  const hearted = lookOf({ kind: 'unheard', icon: 'heart' });
  expect([hearted.label, hearted.bg]).toEqual(['حفظ', lookOf({ kind: '' }).bg]);
  // Every plain object inherits toString, so a careless lookup would find a function there. The
  // unknown icon must fall back to the look of the kind.
  expect(lookOf({ kind: 'alerts', icon: 'toString' }).label).toBe('تنبيه');
});

test('only a long sideways drag is a swipe, and it is mirrored in Arabic', () => {
  // The first drag is too steep and the last too short.
  expect([isSwipe(20, 15), isSwipe(20, 5), isSwipe(-14, 0)]).toEqual([false, true, false]);
  // A drag of 88 counts and 87 does not. In Arabic, forward is to the left.
  expect([swipeDirection(87, true), swipeDirection(-88, true), swipeDirection(88, true)]).toEqual([
    null,
    'forward',
    'back',
  ]);
  expect([swipeDirection(88, false), swipeDirection(-88, false)]).toEqual(['forward', 'back']);
});

/*
 * Pins down the rules in `model.ts` with tables of queries and result counts: which wider searches
 * are offered and in what order, how a radius grows, and which block ends the list.
 */
import type { SearchQuery } from '../query';
import { endOf, widerRadius, widerSearches } from './model';

const centre = { lat: 30, lng: 31 };

// The second row has five filters on, so "All categories", the last in order, is cut off.
test.each<[string, SearchQuery, string[]]>([
  ['nothing to widen', { q: 'x', country: 'EG' }, []],
  [
    'four at most',
    { ...centre, max: 5, radius: 25, condition: 'جديد', days: 1, cat: 'cars' },
    ['Remove price', 'Widen to 50 km', 'Any condition', 'Any time'],
  ],
  ['a wide radius', { ...centre, radius: 50, city: 7 }, []],
  ['a city', { ...centre, city: 7, cat: 'cars' }, ['Whole country', 'All categories']],
])('widerSearches (%s) of %j are %j', (_name, query, ways) => {
  expect(widerSearches(query).map(({ en }) => en)).toEqual(ways);
});

test('a wider search keeps the other filters', () => {
  const query: SearchQuery = { ...centre, q: 'x', gov: 1, city: 7, street: 'y', place: 'local' };
  expect(widerSearches(query)[0]?.query).toEqual({ q: 'x', place: 'local' });
});

// 10 is raised to the minimum of 50, 30 doubles to 60, and 300 doubles to 600 but is capped at
// 500. At 500 nothing larger is left.
test.each([
  [10, 50],
  [30, 60],
  [300, 500],
  [500, null],
  [undefined, null],
])('widerRadius of %s km is %s', (radius, wider) => {
  // The same radius without coordinates can't be widened.
  expect(widerRadius({ ...centre, radius })).toBe(wider);
  expect(widerRadius({ radius })).toBeNull();
});

const defaults = { query: { q: 'x' }, hasMore: false, watched: false };

// Six results are neither more than `FEW_RESULTS` nor fewer, so no block follows.
test.each([
  [{ shownCount: 2, total: 2 }, 'alert'],
  [{ shownCount: 2, total: 2, watched: true }, 'nearby'],
  [{ shownCount: 2, total: 2, query: { country: 'EG' as const } }, 'nearby'],
  [{ shownCount: 20, total: 40, hasMore: true }, null],
  [{ shownCount: 6, total: 6 }, null],
  [{ shownCount: 7, total: 7 }, 'last'],
  [{ shownCount: 0, total: undefined }, null],
])('endOf the results %j is %j', (list, end) => expect(endOf({ ...defaults, ...list })).toBe(end));

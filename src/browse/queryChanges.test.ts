/*
 * Checks how the functions of `queryChanges` turn one query into the next: which filters survive a
 * change and which are dropped. The functions are pure, so each test passes in a literal query and
 * compares the returned object or its search key.
 */
import { searchKeyOf, type SearchQuery } from './query';
import { patch, withCategory, withoutFilters, withPlace, withSpec } from './queryChanges';

const specs = [{ key: 'brand', value: 'x' }];

test('the same filters make the same search, in whatever order they were set', () => {
  const first = patch(patch({ country: 'EG' }, { max: 5 }), { cat: 'cars' });
  // `patch` copies only the keys in its fixed order, so `page: 3` is lost and both queries
  // serialize as country, cat, max.
  const second = patch(patch({ cat: 'cars' }, { country: 'EG' }), { max: 5, page: 3 });
  expect(searchKeyOf(first)).toBe(searchKeyOf(second));
});

test('`patch` removes price bounds of 0, but keeps a latitude of 0', () => {
  expect(patch({ min: 5 }, { min: 0, max: 0, lat: 0, lng: 9 })).toEqual({ lat: 0, lng: 9 });
});

const flat: SearchQuery = { cat: 'apartments-sale', specs, rooms: 3, propertyType: 'شقق', max: 9 };

test.each<[string | undefined, SearchQuery]>([
  ['apartments-rent', { cat: 'apartments-rent', max: 9, rooms: 3, propertyType: 'شقق' }],
  ['mobiles', { cat: 'mobiles', max: 9 }],
  [undefined, { max: 9 }],
])('changing the category from flats to %s keeps only the filters that fit', (cat, query) =>
  expect(withCategory(flat, cat)).toEqual(query),
);

test('withPlace removes the whole old location', () => {
  const located: SearchQuery = {
    q: 'شقة',
    lat: 30,
    lng: 31,
    radius: 25,
    areas: '1|2',
    label: 'البيت',
  };
  expect(withPlace(located, { gov: 4 })).toEqual({ q: 'شقة', gov: 4 });
});

test('withoutFilters keeps the text and the whole location', () => {
  const place: SearchQuery = { country: 'EG', q: 'x', areas: '1|2', src: 'city', label: 'طنطا' };
  expect(withoutFilters({ ...place, seller: 4, cat: 'cars', sort: 'near' })).toEqual(place);
});

test('removing the last spec filter removes the key `specs`', () => {
  const two = withSpec({ specs }, 'year', { min: 2020 });
  expect(two.specs).toHaveLength(2);
  // Without an entry `withSpec` only filters; the second call leaves an empty list, which
  // `withSpecs` turns into undefined and `patch` then drops.
  expect(withSpec(withSpec(two, 'year'), 'brand')).toEqual({});
});

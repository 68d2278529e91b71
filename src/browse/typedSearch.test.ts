/*
 * Pins down what withTypedText does to a search when text is typed: which words become a category,
 * place or price filter, which stay in `q`, and which old filters go. The table checks single
 * steps from one query to the next. The last two tests cover the options: staysInCategory, and the
 * filters found in an earlier text, which the caller passes back as oldFilters.
 */
import type { SearchQuery } from './query';
import { withTypedText } from './typedSearch';

/**
 * City 7 lies in governorate 1, so a match on 'طنطا' gives both ids along with the city's
 * coordinates.
 */
const meta = {
  cats: [
    { id: 1, slug: 'real-estate', name: 'عقارات', icon: '', tint: '', subs: [] },
    { id: 2, slug: 'cars', name: 'سيارات', icon: '', tint: '', subs: [] },
  ],
  govs: [{ id: 1, name: 'الغربية', cities: [{ id: 7, name: 'طنطا', lat: 30.8, lng: 31 }] }],
  attrs: {},
  stats: { listings: 0, sellers: 0 },
};

/**
 * This place has a radius and a label, which `tanta` lacks. The expected queries contain neither,
 * so a place found in the text must replace the whole old place and not just its coordinates.
 */
const homeSearch: SearchQuery = {
  country: 'EG',
  lat: 30,
  lng: 31.2,
  radius: 25,
  label: 'البيت',
  src: 'place',
};
const tanta: SearchQuery = { gov: 1, city: 7, lat: 30.8, lng: 31, src: 'city' };

// Each row holds a name, the query before, the typed text and the query after. In the first row
// 'شقة' gives the category, 'طنطا' the place and '300 الف' a max of 300 × 1000 = 300,000, so no
// words are left for `q`.
test.each<[string, SearchQuery, string, SearchQuery]>([
  [
    'a place in the text replaces the old one',
    homeSearch,
    'شقة في طنطا تحت 300 الف',
    { country: 'EG', cat: 'real-estate', ...tanta, max: 300_000 },
  ],
  [
    'Egyptian places are plain words in another market',
    { country: 'SA' },
    'كنبة طنطا',
    { country: 'SA', q: 'كنبة طنطا' },
  ],
  [
    'a category in the text removes the spec filters of the old one',
    { cat: 'cars', specs: [{ key: 'brand', value: 'x' }] },
    'شقة',
    { cat: 'real-estate' },
  ],
  [
    'a place alone is also searched for as text',
    homeSearch,
    ' طنطا ',
    { country: 'EG', q: 'طنطا', ...tanta },
  ],
  [
    'a car seat does not set the category "cars"',
    { country: 'EG' },
    'كرسي سيارة فى طنطا',
    { country: 'EG', q: 'كرسي سيارة', ...tanta },
  ],
  [
    'the word "flat" removes the category "cars"',
    { cat: 'cars', rooms: 2, max: 900 },
    'شقة كبيرة',
    { q: 'شقة كبيرة', max: 900 },
  ],
  [
    'a year after "car" is not read as a price',
    { country: 'EG' },
    'عربية تحت 2015',
    { country: 'EG', cat: 'cars', q: 'عربية تحت 2015' },
  ],
  [
    'a year after "car" is not read as a price in riyals',
    { country: 'SA' },
    'سيارة تحت 2021',
    { country: 'SA', cat: 'cars', q: 'سيارة تحت 2021' },
  ],
  [
    'the same number after "car" is a price in dinars',
    { country: 'KW' },
    'سيارات تحت 2000 دينار',
    { country: 'KW', cat: 'cars', max: 2000 },
  ],
  [
    'the words "car seat" keep the category "spare parts"',
    { cat: 'spare-parts' },
    'كرسي سيارة',
    { cat: 'spare-parts', q: 'كرسي سيارة' },
  ],
  ['no words', { q: 'x', cat: 'cars' }, '  ', { cat: 'cars' }],
])('withTypedText: %s', (_name, query, text, next) => {
  // toEqual ignores keys whose value is undefined, so a removed filter may be either deleted or
  // set to undefined.
  expect(withTypedText(query, text, meta).query).toEqual(next);
});

test('withTypedText: with staysInCategory the names of other categories are plain words', () => {
  // The name of the current category, 'سيارات', is taken out of the text, while 'شقة' stays in `q`
  // and doesn't switch the category.
  const { query } = withTypedText({ cat: 'cars' }, 'سيارات شقة', meta, { staysInCategory: true });
  expect(query).toEqual({ cat: 'cars', q: 'شقة' });
});

test('withTypedText: new text removes the filters found in the old text, but none that the user set', () => {
  // The region to return to: once the place from the old text is gone, the result has gov 3 and
  // not 1.
  const home = { gov: 3 };
  const first = withTypedText({ country: 'EG' }, 'سيارة في طنطا تحت 300', meta);
  const context = { oldFilters: first.foundFilters, home };
  expect(withTypedText(first.query, 'كنبة', meta, context).query).toEqual({
    country: 'EG',
    q: 'كنبة',
    gov: 3,
  });
  // These three filters no longer equal the ones found in the text, so they stay. With the city
  // changed, the rest of the place stays too, and `home` is not used.
  const byHand: SearchQuery = { ...first.query, city: 8, max: 500, cat: 'cars-sale' };
  expect(withTypedText(byHand, 'كنبة', meta, context).query).toEqual({ ...byHand, q: 'كنبة' });

  // The category was set before the text named it, so it belongs to the user and outlives the next
  // text.
  const userQuery: SearchQuery = { country: 'EG', cat: 'cars' };
  const { query, foundFilters } = withTypedText(userQuery, 'سيارة', meta);
  expect(withTypedText(query, 'كنبة', meta, { oldFilters: foundFilters }).query).toEqual({
    ...userQuery,
    q: 'كنبة',
  });
});

/*
 * Checks how raw search parameters become a catalogue query, and which queries an offer matches.
 */
import { matchesCatalogSearch, productSearch, searchKey } from './catalogSearch';

// Refused are texts that look like a phone number, address or link, and those with fewer than two
// characters after normalizing.
test.each([
  ['ايفون ١٣', { q: 'ايفون 13', country: 'EG' }],
  ['0100 123 4567', undefined],
  ['me@mail', undefined],
  ['a/b', undefined],
  ['a', undefined],
  ['؟؟؟', undefined],
])('productSearch of the text "%s" is %j', (q, clean) =>
  expect(productSearch({ q })).toEqual(clean),
);

test('productSearch keeps valid filters, drops others, and refuses unknown specs', () => {
  // A max of 0 is dropped since numbers must be positive, "near" since only "deals" is kept as a
  // sort, and days since it isn't copied.
  const raw = { q: 'tv', country: 'SA', min: '5', max: 0, featured: '1', sort: 'near', days: 7 };
  expect(productSearch(raw)).toEqual({ q: 'tv', country: 'SA', min: 5, featured: true });
  expect(productSearch({ q: 'tv', specs: '[{"key":"x","value":"y"}]' })).toBeUndefined();
});

test('searchKey is the same for any order of keys', () => {
  expect(searchKey({ q: 'tv', min: 5 })).toBe(searchKey({ min: 5, q: 'tv' }));
});

/**
 * The price is in minor units: 10,000 is 100, so a min and max of 100 match and a min of 100.01
 * doesn't.
 */
const offer = { title: 'آيفون 13', country: 'EG', seller: 4, price: 10_000, condition: 'new' };
const product = { category: 'mobiles', brand: 'Apple', model: 'A2633' };

// No seller facts are passed, so a filter by city or verified can't match.
test.each([
  [{ q: 'apple ايفون', min: 100, max: 100, condition: 'جديد', seller: 4 }, true],
  [{ min: 100.01 }, false],
  [{ q: 'samsung' }, false],
  [{ condition: 'مستعمل' }, false],
  [{ city: 7 }, false],
  [{ verified: true as const }, false],
  [{ rooms: 2 }, false],
])('matchesCatalogSearch of %j with the offer is %p', (query, matches) => {
  expect(matchesCatalogSearch(query, offer, product)).toBe(matches);
});

/*
 * Covers the path from listings to pins to a saved area: filtering and rounding, the test for
 * being inside, and the enclosing circle. The fixtures are a flat whose fields each case can
 * override and a square with its corners in border order.
 */
import type { SpecialistListing } from '@/core/wire/specialists/listings';

import { markersInside, markersOf, savedAreaOf } from './model';

const flat = (id: number, change: Partial<SpecialistListing> = {}): SpecialistListing => ({
  id,
  title: `شقة ${id}`,
  category: 'real-estate',
  price: 1_000_000,
  lat: 30.0551,
  lng: 31.3249,
  ...change,
});

const square = [
  { lat: 30.06, lng: 31.3 },
  { lat: 30.06, lng: 31.4 },
  { lat: 30, lng: 31.4 },
  { lat: 30, lng: 31.3 },
];

test('markersOf rounds positions to about a kilometre', () => {
  const filter = { category: 'real-estate', min: '', max: '' };
  const listings = [flat(1), flat(2, { lat: null }), flat(3, { category: 'cars' })];
  // 31.3249 rounds down to 31.32 and 30.0551 up to 30.06. The listing without a latitude and the
  // car are dropped.
  expect(markersOf(listings, filter)).toEqual([{ id: 1, title: 'شقة 1', lat: 30.06, lng: 31.32 }]);
});

// Both limits are inclusive: a maximum of 1000000 keeps the flat at that price. Text that isn't a
// number matches nothing instead of lifting the limit.
test.each([
  ['', '', [1, 2]],
  ['١٬٠٠٠٬٠٠٠', '', [1, 2]],
  ['1000001', '', [2]],
  ['', '1000000', [1]],
  ['مليون', '', []],
])('markersOf with prices from "%s" to "%s" gives the listings %j', (min, max, ids) => {
  const listings = [flat(1), flat(2, { price: 2_000_000 })];
  const markers = markersOf(listings, { category: 'real-estate', min, max });
  expect(markers.map(({ id }) => id)).toEqual(ids);
});

test('markersInside filters from the third corner on, and includes the border', () => {
  // The first pin lies exactly on the square's northern edge.
  const markers = [
    { id: 1, title: '', lat: 30.06, lng: 31.35 },
    { id: 2, title: '', lat: 31.2, lng: 29.9 },
  ];
  expect(markersInside(markers, square.slice(0, 2))).toHaveLength(2);
  expect(markersInside(markers, square).map(({ id }) => id)).toEqual([1]);
});

test('savedAreaOf adds the circle around the area, and refuses borders that cross', () => {
  const area = savedAreaOf(square, '');
  expect(area).toMatchObject({ name: '', polygon: square });
  expect(area.lat).toBeCloseTo(30.03);
  expect(area.lng).toBeCloseTo(31.35);
  // Centre to corner is about 3.3 km north and 4.8 km east, which gives 5.86.
  expect(area.radius).toBeCloseTo(5.86, 1);

  // The first and third sides cross.
  const hourglass = [
    { lat: 30, lng: 31 },
    { lat: 30.1, lng: 31.1 },
    { lat: 30.1, lng: 31 },
    { lat: 30, lng: 31.2 },
  ];
  expect(() => savedAreaOf(hourglass, '')).toThrow('حدود المنطقة تتقاطع');
});

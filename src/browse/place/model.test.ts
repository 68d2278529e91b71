/*
 * Tests the functions that change the location of a search and those that tell whether it has a
 * centre. `toEqual` treats a key set to undefined like a missing one, so the expected queries list
 * just the keys that hold a value.
 */
import type { SearchQuery } from '../query';
import {
  aroundPoint,
  hasCentre,
  isAtPoint,
  nextLarger,
  nextSmaller,
  withArea,
  withCity,
  withGovernorate,
  withLocalCity,
  withMarket,
  withoutArea,
} from './model';

const govs = [
  { id: 1, name: 'القاهرة', cities: [{ id: 11, name: 'المعادي', lat: 29.96, lng: 31.25 }] },
  { id: 2, name: 'الغربية', cities: [{ id: 21, name: 'طنطا', lat: 30.79, lng: 31 }] },
];
/**
 * About a kilometre from the listed city of the same name, so it counts as near. `desert` is too
 * far from both cities.
 */
const tanta = { lat: 30.8, lng: 31 };
const desert = { lat: 27, lng: 27 };

// The step down depends on `km - 1`, so 10 goes back to 9 and 100 to 90. At the ends the limits
// apply: 490 + 25 gives 500, and 1 - 1 gives 1.
test.each([
  [9, 10, 8],
  [10, 15, 9],
  [11, 16, 6],
  [45, 50, 40],
  [50, 60, 45],
  [100, 125, 90],
  [125, 150, 100],
  [1, 2, 1],
  [490, 500, 465],
])('from a radius of %i km the next steps are %i and %i', (km, wider, narrower) => {
  expect([nextLarger(km), nextSmaller(km)]).toEqual([wider, narrower]);
});

test('a new place replaces the old one, and keeps the filters and the typed district', () => {
  const before: SearchQuery = {
    cat: 'cars',
    gov: 1,
    city: 11,
    lat: 29.96,
    lng: 31.25,
    radius: 10,
    src: 'city',
    place: 'local',
    district: 'وسط البلد',
  };
  // The radius belongs to the old place, so it goes too.
  const remaining = { cat: 'cars', place: 'local', district: 'وسط البلد' };
  expect(withGovernorate(before, 2)).toEqual({ ...remaining, gov: 2, src: 'city' });
  expect(withCity({ ...before, gov: 2 }, 21, govs)).toEqual({
    ...remaining,
    gov: 2,
    city: 21,
    lat: 30.79,
    lng: 31,
    src: 'city',
  });
  // A new market drops the district as well, unlike a new governorate or city.
  expect(withMarket(before, 'SA')).toEqual({ country: 'SA', cat: 'cars', place: 'local' });
});

test('aroundPoint labels a point with the nearest known place, and sets a radius', () => {
  const nearTanta = { gov: 2, city: 21, label: 'قرب طنطا', radius: 25, src: 'gps', ...tanta };
  expect(aroundPoint({}, tanta, 'gps', govs)).toEqual(nearTanta);
  // The radius of 10 was chosen for a city, so the default of 25 replaces it. In the next check it
  // was chosen for a position, so it stays.
  expect(aroundPoint({ radius: 10, src: 'city' }, tanta, 'gps', govs)).toEqual(nearTanta);
  expect(aroundPoint({ radius: 10, src: 'gps' }, tanta, 'gps', govs).radius).toBe(10);
  expect(aroundPoint({}, desert, 'gps', govs)).toEqual({
    label: 'موقعي الحالي',
    radius: 25,
    src: 'gps',
    ...desert,
  });
});

test('withArea adds up to five areas, and withoutArea removes one', () => {
  // `reduce` passes more arguments than the two that `withArea` takes; the rest are ignored.
  const five = ['1', '2', '3', '4', '5'].reduce(withArea, { radius: 10 } as SearchQuery);
  expect(five).toEqual({ areas: '1|2|3|4|5', src: 'city' });
  // `toBe` checks that an area already in the list gives back the same object, even when the list
  // is full.
  expect(withArea(five, '3')).toBe(five);
  expect(() => withArea(five, '6')).toThrow('5 مناطق');
  expect(withoutArea(withArea({}, '1'), '1')).toEqual({ src: 'city' });
});

test('hasCentre is true only for places with a known position', () => {
  const riyadh = withLocalCity({ country: 'SA' }, 'الرياض');
  expect(hasCentre(riyadh, govs)).toBe(true);
  const village = withLocalCity(riyadh, 'قرية بعيدة');
  // The coordinates of the city before must not remain, or the search would be centred on the
  // wrong place.
  expect(village).toEqual({ country: 'SA', localCity: 'قرية بعيدة' });
  expect(hasCentre(village, govs)).toBe(false);
  expect(hasCentre(withGovernorate({}, 1), govs)).toBe(false);
  expect(hasCentre(withCity({ gov: 1 }, 11, govs), govs)).toBe(true);
});

// The first two rows differ only in `src`, which decides where it is present. Without it, a city
// or a typed city means that the coordinates are the city's.
test.each<[boolean, SearchQuery]>([
  [true, { ...tanta, gov: 2, city: 21, src: 'gps' }],
  [false, { ...tanta, gov: 2, city: 21, src: 'city' }],
  // Stored searches lack `src`.
  [true, { country: 'SA', lat: 25, lng: 44, radius: 25 }],
  [false, { ...tanta, gov: 2, city: 21 }],
  [false, { country: 'SA', localCity: 'الرياض', lat: 24.7, lng: 46.7 }],
])('isAtPoint is %p for %j', (expected, query) => expect(isAtPoint(query)).toBe(expected));

/*
 * Checks how places and locations are read, named, searched and matched to a market. A small set
 * of governorates stands in for the Egyptian data, which the functions receive as an argument,
 * while other markets use the built-in cities. The `detectMarket` tables depend on the market
 * bounds, the known cities and the extra towns together, so moving any of these can change the
 * result for a point across a border.
 */
import type { MetaGovernorate } from '@/core/wire/meta';

import {
  areaKeys,
  clampRadius,
  locationError,
  locationLabel,
  locationParams,
  radiusLabel,
} from './locationScope';
import { MARKETS, regions } from './markets';
import {
  detectMarket,
  findMarketCity,
  marketCities,
  nearestPlace,
  placesFor,
  searchPlaces,
} from './places';
import { searchText } from './searchText';

/**
 * The numbers are chosen for the tests below. The first governorate averages to 30.01, 31.29, the
 * second shares its name and position with its only city, and the third has no cities, so
 * `placesFor` leaves it out.
 */
const govs: MetaGovernorate[] = [
  {
    id: 1,
    name: 'القاهرة',
    cities: [
      { id: 11, name: 'المعادي', lat: 29.96, lng: 31.25 },
      { id: 12, name: 'مدينة نصر', lat: 30.06, lng: 31.33 },
    ],
  },
  { id: 2, name: 'الجيزة', cities: [{ id: 21, name: 'الجيزة', lat: 30.01, lng: 31.21 }] },
  { id: 3, name: 'فارغة', cities: [] },
];

test('locationParams reads values from outside and drops invalid ones', () => {
  expect(locationParams({ gov: '12', city: '0', radius: '600', label: '  قريب  ' })).toEqual({
    gov: 12,
    radius: 500,
    label: 'قريب',
  });
  expect(locationParams({ lat: '30.1', lng: '31.2', place: 'LOCAL', src: 'gps' })).toEqual({
    lat: 30.1,
    lng: 31.2,
    src: 'gps',
  });
  expect(locationParams({ lat: 91, lng: 31 })).toEqual({});
  // `Number('')` is 0 in JavaScript, so an empty latitude has to be refused explicitly or it would
  // become a point on the equator.
  expect(locationParams({ lat: '', lng: 31 })).toEqual({});
  // Keys are trimmed, blanks and repeats go, and the first five that remain are kept, which cuts
  // off 10.
  expect(locationParams({ areas: ' 5 |5|g2||7|8|9|10' })).toEqual({ areas: '5|g2|7|8|9' });
  expect(areaKeys(5)).toEqual([]);
});

test('a radius without a centre has no label, but an error message', () => {
  expect([0.4, 2.5, 900, NaN].map(clampRadius)).toEqual([1, 3, 500, 25]);
  expect(radiusLabel({ lat: 30, lng: 31, radius: 25 })).toBe('25 كم');
  expect(locationError({ lat: 30, lng: 31, radius: 25 })).toBe('');
  expect(radiusLabel({ radius: 25 })).toBe('');
  expect(locationError({ radius: 25 })).toMatch(/^اختر مدينة/);
});

// The rows show which source of a name wins. An unknown area falls back to the governorate, a GPS
// position keeps its own label even with a city id, and a chosen city's known name beats the
// label. A bare point is named after a place nearby, or generically if there is none.
test.each([
  [{ areas: '11|12|g2' }, 'EG', 'المعادي، مدينة نصر +1'],
  [{ areas: '99', gov: 2 }, 'EG', 'الجيزة'],
  [{ areas: 'جدة|الطائف' }, 'SA', 'جدة، الطائف'],
  [{ lat: 30, lng: 31.2, src: 'gps', label: 'قرب البيت', city: 11 }, 'EG', 'قرب البيت'],
  [{ lat: 30, lng: 31.2, src: 'city', label: 'وسط البلد', city: 11 }, 'EG', 'المعادي'],
  [{ lat: 30, lng: 31.2, src: 'city', label: 'وسط البلد' }, 'EG', 'وسط البلد'],
  [{ lat: 30.01, lng: 31.2 }, 'EG', 'قرب الجيزة'],
  [{ lat: 24, lng: 27 }, 'EG', 'موقعي الحالي'],
  [{}, 'SA', 'السعودية'],
  [{}, 'XX', 'مصر'],
] as const)('locationLabel of %j in %s is %s', (scope, market, label) => {
  expect(locationLabel(scope, { govs }, market)).toBe(label);
});

test('nearestPlace returns a city, never a governorate', () => {
  // This is exactly the average position of the first governorate, at distance 0, so it would win
  // if governorates weren't filtered out.
  const between = { lat: 30.01, lng: 31.29 };
  expect(placesFor('EG', govs)[0]).toMatchObject({ key: 'g1', lng: 31.29 });
  expect(nearestPlace(between, 'EG', govs)?.place.city).toBeDefined();
  expect(nearestPlace(between, 'EG')).toBeNull();
});

// A point within the bounds of one market gets it without any distance check, edges included:
// 14.7, -17.1 is a corner of Mauritania's bounds. In overlaps the nearest place decides, so 30.51,
// 47.78 is Iraqi thanks to the town about 54 km away. Outside all bounds a place must be closer
// than 150 km: 34.0, 34.9 still reaches Beirut, but 35, 20 reaches nothing.
test.each([
  [25.2048, 55.2708, 'AE'],
  [34.0, 34.9, 'LB'],
  [35, 20, null],
  [14.7, -17.1, 'MR'],
  // Places that are far from their own market's main city, but near another market's.
  [30.51, 47.78, 'IQ'],
  [34.34, 43.13, 'IQ'],
  [29.34, 47.66, 'KW'],
  [19.62, 37.22, 'SD'],
  [21.49, 39.19, 'SA'],
  [31.5, 34.47, 'PS'],
  [32.46, 35.3, 'PS'],
  [32.56, 35.85, 'JO'],
  [34.68, -1.91, 'MA'],
  [27.15, -13.2, 'MA'],
  [25.23, -11.58, 'MR'],
  [34.88, -1.31, 'DZ'],
  [36.9, 7.77, 'DZ'],
  [36.5, 8.78, 'TN'],
  [33.5, 11.11, 'TN'],
  [32.93, 12.08, 'LY'],
  [37.05, 41.22, 'SY'],
  [32.62, 36.1, 'SY'],
  [34.01, 36.21, 'LB'],
  [34.44, 35.85, 'LB'],
  [16.94, 43.76, 'YE'],
  [16.89, 42.55, 'SA'],
])('detectMarket at %d, %d is %s', (lat, lng, market) => {
  expect(detectMarket({ lat, lng }, govs)).toBe(market);
});

// The chosen market holds only if its bounds contain the point and the nearest known place is over
// 60 km away. Gaza lies within Egypt's bounds too, but a Palestinian town about 31 km away
// overrules the choice.
test.each([
  // Laayoune, Dakhla and Zouérat.
  [27.15, -13.2, 'MA', 'MA'],
  [23.7, -15.93, 'MA', 'MA'],
  [22.74, -12.47, 'MR', 'MR'],
  // Béchar, El Kala, Nalut and Haradh.
  [31.62, -2.22, 'DZ', 'DZ'],
  [36.9, 8.44, 'DZ', 'DZ'],
  [31.87, 10.98, 'LY', 'LY'],
  [16.41, 43.07, 'YE', 'YE'],
  // Tunis, Manama and Gaza.
  [36.81, 10.18, 'DZ', 'TN'],
  [26.22, 50.59, 'SA', 'BH'],
  [31.5, 34.47, 'EG', 'PS'],
] as const)(
  'detectMarket at %d, %d with %s chosen is %s, since only a known place nearby overrules it',
  (lat, lng, chosenMarket, market) => {
    expect(detectMarket({ lat, lng }, govs, chosenMarket)).toBe(market);
  },
);

test('detectMarket finds the market of every built-in city', () => {
  for (const market of MARKETS) {
    const [first] = marketCities(market);
    const { lat, lng } = regions[market];
    expect(first).toMatchObject({ lat, lng });
    for (const city of marketCities(market)) {
      // The name is compared along with the market so that a failure shows which city went wrong.
      expect([city.name, detectMarket(city, govs)]).toEqual([city.name, market]);
    }
  }
  expect(findMarketCity('SA', ' جدة ')?.en).toBe('Jeddah');
});

describe('searchPlaces', () => {
  const foundKeys = (...search: Parameters<typeof searchPlaces>) =>
    searchPlaces(...search).map(({ key }) => key);

  test('lists a city before the governorate of the same name, with either spelling of ta marbuta', () => {
    // Both names match exactly once the article is dropped and the final letter folded. The
    // governorate's extra 0.5 in rank puts it second.
    expect(foundKeys('جيزه', 'EG', govs)).toEqual(['21', 'g2']);
    expect(foundKeys('الجيزة', 'EG', govs)).toEqual(['21', 'g2']);
  });

  test('finds English names and regions, but nothing for an article alone', () => {
    expect(foundKeys('nasr', 'EG', govs)).toEqual(['12']);
    expect(foundKeys('mubarak', 'KW')).toEqual(['مبارك الكبير']);
    // The governorate matches by name, its cities only by their parent, so they come last, the
    // shorter name first.
    expect(foundKeys('القاهرة', 'EG', govs)).toEqual(['g1', '12', '11'].sort(byNameLength));
    // Without the article these queries have no letter and one letter left, below the minimum of
    // two.
    expect([foundKeys('ال', 'SA'), foundKeys('الج', 'SA')]).toEqual([[], []]);
    expect(foundKeys('دبي', 'AE', [], 3)).toHaveLength(3);
  });

  // These constants may follow the tests that use them, because test bodies run only after the
  // `describe` callback has finished.
  const byNameLength = (a: string, b: string) => nameLength(a) - nameLength(b);
  const nameLength = (key: string) =>
    placesFor('EG', govs).find((place) => place.key === key)?.name.length ?? 0;
});

test('searchText removes hamzas, vowel marks and punctuation, and converts digits', () => {
  expect(searchText('  أَحْمَد ٢٣! ')).toBe('احمد 23');
  expect(searchText('مـد')).toBe('مـد');
  expect(searchText(null)).toBe('');
});

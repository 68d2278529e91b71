/*
 * Tests the cost summary of a property and the benchmark of its price per square metre against
 * similar homes. `home` builds listings that are alike unless a test changes them, so each
 * benchmark case differs from the rest in one respect. All dates are derived from `NOW`, which is
 * also passed to the benchmark, so the results don't depend on the day of the run.
 */
import type { SpecialistListing } from '@/core/wire/specialists/listings';

import { propertyBenchmark } from './benchmark';
import { propertyCost } from './costs';

const NOW = '2026-06-30T12:00:00.000Z';
/**
 * A negative number gives a later time: `daysAgo(-1)` is noon UTC on 1 July 2026.
 */
const daysAgo = (days: number) => new Date(Date.parse(NOW) - days * 86_400_000).toISOString();

let lastId = 0;
/**
 * Each call takes a new id. `changes` is spread last and replaces whole properties, so a test that
 * passes `attrs` must repeat the area and finishing it wants to keep.
 */
const home = (
  price: number,
  area: unknown = 100,
  changes: Partial<SpecialistListing> = {},
): SpecialistListing => ({
  id: ++lastId,
  title: 'شقة',
  category: 'real-estate',
  subcategory: 'شقق للبيع',
  city: 'طنطا',
  price,
  lat: null,
  lng: null,
  createdAt: daysAgo(1),
  attrs: { area, finishing: 'لوكس' },
  ...changes,
});

test('propertyCost counts the deposit as part of the price, but not the fees or the refundable security', () => {
  const unit = { totalPrice: 1000, deposit: 1200, fees: 50, paymentMonths: 12 };
  // The deposit of 1200 exceeds the price of 1000, so the rest is held at 0 instead of -200, and 0
  // over 12 months is 0, not null. Upfront is 1200 + 50.
  expect(propertyCost(unit)).toEqual({
    total: 1050,
    security: 0,
    upfront: 1250,
    remaining: 0,
    monthly: 0,
    recurring: 0,
  });
  // Without a deposit the whole 1000 is spread over 3 months. The security of 200 raises only the
  // upfront amount, 0 + 50 + 200, and leaves the total at 1050.
  expect(
    propertyCost({ ...unit, deposit: 0, paymentMonths: 3, refundableSecurity: 200 }),
  ).toMatchObject({ monthly: 1000 / 3, upfront: 250, total: 1050 });
  expect(propertyCost({ ...unit, paymentMonths: 0 }).monthly).toBeNull();
});

test('propertyBenchmark gives the median price per square metre, rounded up', () => {
  const similarHomes = [home(1000), home(2000), home(3100), home(4100)];
  // With 100 square metres each, the prices are 10, 20, 31 and 41 per metre. The median is (20 +
  // 31) / 2 = 25.5, rounded up to 26. The home whose area is a word is left out, so the sample is
  // 4.
  expect(propertyBenchmark(home(9), [home(9, 'كبيرة'), ...similarHomes], NOW)).toEqual({
    sample: 4,
    median: 26,
    min: 10,
    max: 41,
    at: NOW,
  });
});

/**
 * Two similar homes are too few for a benchmark, so the third one in each case below decides
 * whether there is a result.
 */
const alike = [home(1000), home(2000)];

// The home being compared has 100 square metres, so the cases mark out a range of 75 to 125, both
// included, and an age of up to 180 days. The area '75' shows that a number given as text is read
// too.
test.each<[string, string, SpecialistListing]>([
  ['counts', 'just large enough', home(3000, '75')],
  ['counts', 'just small enough', home(3000, 125)],
  ['ignores', 'too small', home(3000, 74.9)],
  ['ignores', 'too large', home(3000, 125.1)],
  ['counts', 'just recent enough', home(3000, 100, { createdAt: daysAgo(180) })],
  ['ignores', 'too old', home(3000, 100, { createdAt: daysAgo(181) })],
  ['ignores', 'from tomorrow', home(3000, 100, { createdAt: daysAgo(-1) })],
  ['ignores', 'in another city', home(3000, 100, { city: 'بنها' })],
  [
    'ignores',
    'in another currency',
    home(3000, 100, { attrs: { ...home(1).attrs, currency: 'SAR' } }),
  ],
  ['ignores', 'finished otherwise', home(3000, 100, { attrs: { area: 100, finishing: 'عادي' } })],
  ['ignores', 'free', home(0)],
])('propertyBenchmark %s a third home that is %s', (verb, _, third) => {
  expect(propertyBenchmark(home(5000), [...alike, third], NOW) !== null).toBe(verb === 'counts');
});

// The three homes would be enough for a result, so each null comes from what the compared home
// lacks: its area, its subcategory or its finishing.
test('propertyBenchmark is null for a home with missing details', () => {
  const homes = [...alike, home(3000)];
  expect(propertyBenchmark(home(1, ''), homes, NOW)).toBeNull();
  expect(propertyBenchmark(home(1, 100, { subcategory: undefined }), homes, NOW)).toBeNull();
  expect(propertyBenchmark(home(1, 100, { attrs: { area: 100 } }), homes, NOW)).toBeNull();
});

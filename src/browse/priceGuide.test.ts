/*
 * Checks which listings count towards the price guide, and its figures for few prices.
 */
import { priceGuide } from './priceGuide';

const listing = (price: number, fields = {}) => ({
  id: price,
  title: '',
  price,
  status: 'active',
  sub_id: 1,
  city: 'طنطا',
  ...fields,
});

test('priceGuide uses active listings of the same subcategory and city', () => {
  const items = [
    ...[400, 100, 300, 200].map((price) => listing(price)),
    listing(0),
    listing(1, { status: 'sold' }),
    listing(2, { sub_id: 2 }),
    listing(3, { city: 'دمياط' }),
  ];
  // Of four sorted prices, `low` is at index 0, `high` at 3 and the median at 2.
  expect(priceGuide(items, 1, 'طنطا')).toEqual({ count: 4, low: 100, high: 400, median: 300 });
  // Ids equal prices here, so this excludes the listing at 400.
  expect(priceGuide(items, 1, 'طنطا', 400)).toMatchObject({ count: 3, median: 200 });
});

test('priceGuide gives no prices for fewer than three listings', () => {
  const nothing = { count: 2, low: null, high: null, median: null };
  expect(priceGuide([listing(5), listing(7)], 1)).toEqual(nothing);
});

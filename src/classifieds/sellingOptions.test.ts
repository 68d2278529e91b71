/*
 * Checks which attributes give a listing its badges and which listings count as stock. Both
 * functions depend on their arguments alone, so no setup is needed.
 */
import { isStockListing, listingBadges } from './sellingOptions';

test.each([
  [{ _free: '1', _swap: '1', _delivery: 'pickup,shipping' }, ['free', 'swap', 'shipping']],
  [{ _auction: '1', _delivery: 'seller' }, ['auction', 'delivery']],
  [{ _delivery: 'pickup' }, []],
  [undefined, []],
])('listingBadges of %j are %j', (attrs, keys) => {
  // `toEqual` on the keys also fixes their order. `pickup` gives no badge, and `shipping` comes
  // first if several methods are set.
  expect(listingBadges(attrs).map((badge) => badge.key)).toEqual(keys);
});

test('isStockListing is true for electronics without an auction only', () => {
  const listing = { id: 1, title: '', cat_slug: 'electronics' };
  expect(isStockListing(listing)).toBe(true);
  expect(isStockListing({ ...listing, attrs: { _auction: '1' } })).toBe(false);
  expect(isStockListing({ ...listing, cat_slug: 'cars' })).toBe(false);
});

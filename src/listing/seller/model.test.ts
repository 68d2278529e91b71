/*
 * Checks how the seller's page derives its values from a profile and how it filters and sorts
 * listings. The inputs go through `readSellerProfile`, so a test names just the fields it is
 * about.
 */
import { readSellerProfile } from '@/core/wire/seller';

import { arrangeListings, categoriesOf, viewOf } from './model';

const profile = (fields: object) => readSellerProfile(fields);
const listing = (id: number, fields: object = {}) => ({ id, title: `${id}`, ...fields });

test('viewOf takes place, phone number and badges from the seller’s listings', () => {
  const giza = { city: 'الدقي', gov: 'الجيزة' };
  const suez = { city: 'السويس', gov: 'السويس' };
  const view = viewOf(
    profile({
      items: [
        listing(1, { ...suez, status: 'sold', phone: '0100' }),
        listing(2, { ...giza, status: 'reserved' }),
        listing(3, { ...giza, status: 'active', phone: '0101', seller_response: { rate: 80 } }),
        listing(4, { ...suez, status: 'active', verified: true }),
      ],
      reviews: [
        { id: 1, rating: 4.5 },
        { id: 2, rating: 4 },
      ],
      serviceReviews: [{ id: 3, rating: 5, kind: 'نقل' }],
    }),
  );
  // Both places occur twice, and the tie goes to the one met first, in listing 1. Its equal city
  // and governorate are written once. Listing 1 is sold and listing 2 has no phone number, so
  // listing 3 is the one to call; it is also the first active one.
  expect(view).toMatchObject({
    place: 'السويس',
    phoneItem: { id: 3 },
    contactItem: { id: 3 },
    response: { rate: 80 },
    idVerified: true,
    total: 4,
  });
  // 4.5 rounds up to 5 stars and 4 stays 4. The service review with 5 stars isn't counted.
  expect(view.ratingCounts.map(({ count }) => count)).toEqual([1, 1, 0, 0, 0]);
});

// A store's name counts only for a business account, and a company's name goes before it. A
// business without either name keeps the person's name.
test.each([
  [{ name: 'منى' }, 'منى', 'individual'],
  [{ name: 'منى', store: { name: 'ركن' } }, 'منى', 'individual'],
  [{ name: 'منى', accountType: 'business', store: { name: 'ركن' } }, 'ركن', 'store'],
  [{ name: 'منى', accountType: 'business' }, 'منى', 'store'],
  [{ name: 'منى', company: { id: 'c1', name: 'دلتا' }, store: { name: 'ركن' } }, 'دلتا', 'company'],
])('viewOf gives %j the title %s', (fields, title, kind) => {
  expect(viewOf(profile(fields))).toMatchObject({ title, kind });
});

test('`arrangeListings` keeps the order of equal listings and puts unknown values last', () => {
  const { items } = profile({
    items: [
      listing(1, { price: 50, created_at: '2026-01-02', cat_name: 'كتب' }),
      listing(2, { created_at: 'أمس', cat_name: 'أثاث' }),
      listing(3, { price: 50, created_at: '2026-01-03', cat_name: 'أثاث' }),
      listing(4, { price: 9, created_at: '2026-01-01', cat_name: 'أثاث' }),
    ],
  });
  const ids = (sort: 'new' | 'cheap' | 'pricey', category: string | null = null) =>
    arrangeListings(items, sort, category).map(({ id }) => id);
  // Listing 2 has no readable date and no price, so it is last in every order, including both
  // price directions. Listings 1 and 3 cost the same and keep their order.
  expect(ids('new')).toEqual([3, 1, 4, 2]);
  expect(ids('cheap')).toEqual([4, 1, 3, 2]);
  expect(ids('pricey')).toEqual([1, 3, 4, 2]);
  expect(ids('pricey', 'أثاث')).toEqual([3, 4, 2]);
  expect(categoriesOf(items)).toEqual([
    ['أثاث', 3],
    ['كتب', 1],
  ]);
});

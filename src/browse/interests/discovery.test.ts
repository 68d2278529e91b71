/*
 * Checks the ordering of listings and the choice of offer notices with small lists whose results
 * can be worked out by hand.
 */
import { defaultDiscovery, diverseFeed, followedOfferNotices, rankDiscovery } from './discovery';

test('rankDiscovery puts followed sellers and chosen categories first, unless the user turned it off', () => {
  // Each text holds the seller's id and the category.
  const items = ['1 cars', '2 pets', '3 cars', '4 cars'];
  const describe = (item: string) => {
    const [owner = '', category = ''] = item.split(' ');
    return { owner: Number(owner), category };
  };
  const taste = { personal: true, followed: [3], categories: ['pets'] };
  // The scores are 10 for the followed seller 3, 2 for the pets and 0 for the other two, which
  // keep their order.
  expect(rankDiscovery(items, taste, describe)).toEqual(['3 cars', '2 pets', '1 cars', '4 cars']);
  expect(rankDiscovery(items, { ...taste, personal: false }, describe)).toEqual(items);
});

test('diverseFeed shows other sellers after two listings of one seller', () => {
  const listing = (id: number, user_id: number) => ({
    id,
    user_id,
    created_at: `2026-01-0${id}T00:00:00Z`,
  });
  // By date the order is 6, 5, 4, 3, 2, 1. Listings 6 and 5 use up the first turn of seller 7, so
  // 1 of seller 8 comes before 4 and 3, and 2 is left for the third turn.
  const feed = [listing(1, 8), ...[2, 3, 4, 5, 6].map((id) => listing(id, 7))];
  expect(diverseFeed(feed, defaultDiscovery).map(({ id }) => id)).toEqual([6, 5, 1, 4, 3, 2]);
});

test('followedOfferNotices has only new and available offers of followed sellers', () => {
  const offer = (id: string, change: object = {}) => ({
    id,
    product: 'p',
    title: 'هاتف',
    seller: 7,
    sellerName: 'متجر',
    active: true,
    history: [{ at: '2026-02-02' }],
    ...change,
  });
  // Each id names the reason for its result. `over` ends exactly now, which already counts as
  // ended. `again` has an old history, but its later `availableFrom` makes it new.
  const notices = followedOfferNotices(
    [
      offer('new'),
      offer('off', { active: false }),
      offer('early', { availableFrom: '2026-04-01' }),
      offer('over', { availableUntil: '2026-03-01' }),
      offer('old', { history: [{ at: '2025-12-31' }] }),
      offer('again', { history: [{ at: '2025-12-31' }], availableFrom: '2026-02-20' }),
      offer('stranger', { seller: 8 }),
    ],
    { follows: [{ id: 7, alerts: true, since: '2026-01-01' }] },
    ['follow-offer:new'],
    '2026-03-01',
  );
  // A notice that was read is still returned, only marked as read.
  expect(notices.map(({ id, read }) => [id, read])).toEqual([
    ['follow-offer:new', true],
    ['follow-offer:again', false],
  ]);
});

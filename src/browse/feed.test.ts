/*
 * Checks that shuffles are repeatable permutations, and that a spec filter passed to FeedApi.count
 * lowers the total that a test marketplace returns.
 */
import { fakeServer } from '@/testing/server';

import { createMarketplace } from '../../server/marketplace';
import { FeedApi, shuffleWith } from './feed';

test('shuffleWith keeps all entries, in the same order for the same seed', () => {
  const fifty = Array.from({ length: 50 }, (_, index) => index + 1);
  const shuffled = shuffleWith(fifty, 7);
  expect(shuffled).not.toEqual(fifty);
  expect(shuffled).toEqual(shuffleWith(fifty, 7));
  expect([...shuffled].sort((a, b) => a - b)).toEqual(fifty);
  // Seed 0 is replaced by 1 in randomNumbers, because 0 >>> 0 || 1 gives 1, so both seeds lead to
  // one order.
  expect(shuffleWith([1, 2, 3], 0)).toEqual(shuffleWith([1, 2, 3], 1));
});

test('FeedApi.count sends the spec filters to the server', async () => {
  const { fetch } = createMarketplace();
  fakeServer(({ url }) => fetch(new Request(url)));
  const cars = { country: 'EG', cat: 'cars' } as const;
  const carCount = await FeedApi.count(cars);
  const newCarCount = await FeedApi.count({ ...cars, specs: [{ key: 'year', min: 2018 }] });
  expect(newCarCount).toBeGreaterThan(0);
  expect(newCarCount).toBeLessThan(carCount);
});

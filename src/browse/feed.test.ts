import { fakeServer } from '@/testing/server';

import { createMarketplace } from '../../server/marketplace';
import { FeedApi, shuffleWith } from './feed';

test('shuffleWith keeps all entries, in the same order for the same seed', () => {
  const fifty = Array.from({ length: 50 }, (_, at) => at + 1);
  const shuffled = shuffleWith(fifty, 7);
  expect(shuffled).not.toEqual(fifty);
  expect(shuffled).toEqual(shuffleWith(fifty, 7));
  expect([...shuffled].sort((a, b) => a - b)).toEqual(fifty);
  expect(shuffleWith([1, 2, 3], 0)).toEqual(shuffleWith([1, 2, 3], 1));
});

test('FeedApi.count sends the spec filters to the server', async () => {
  const { fetch } = createMarketplace();
  fakeServer(({ url }) => fetch(new Request(url)));
  const cars = { country: 'EG', cat: 'cars' } as const;
  const all = await FeedApi.count(cars);
  const some = await FeedApi.count({ ...cars, specs: [{ key: 'year', min: 2018 }] });
  expect(some).toBeGreaterThan(0);
  expect(some).toBeLessThan(all);
});

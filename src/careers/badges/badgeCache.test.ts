/*
 * Drives the cache with fake timers and a mocked loader, to check batching, retries and
 * forgetting.
 */
import { createBadgeCache } from './badgeCache';

const BADGE = { test: 1, skill: 'إكسيل', score: 90 };

// User 8 is missing from the reply and is cached as having no badges, so asking for 8 and 9
// requests 9 alone.
test('a badge cache loads the badges of several users with one request, and repeats a failed one', async () => {
  jest.useFakeTimers();
  const load = jest.fn(async (_users: number[]) => ({ '7': [BADGE] }));
  const cache = createBadgeCache(load);
  const ask = async (...users: number[]) => {
    const answers = Promise.allSettled(users.map(cache.of));
    await jest.advanceTimersByTimeAsync(30);
    return (await answers).map((result) =>
      result.status === 'fulfilled' ? result.value : 'failed',
    );
  };

  // Only the first request fails.
  load.mockRejectedValueOnce(new Error());
  expect(await ask(7, 8)).toEqual(['failed', 'failed']);
  expect(await ask(7, 8, 7)).toEqual([[BADGE], [], [BADGE]]);
  expect(await ask(8, 9)).toEqual([[], []]);
  cache.forget(7);
  await ask(7);
  expect(load.mock.calls).toEqual([[[7, 8]], [[7, 8]], [[9]], [[7]]]);
});

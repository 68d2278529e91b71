/*
 * Checks when a reply asked for ahead may still be used, by changing the account, the clock or the
 * outcome between `ask` and `take`.
 */
import { prefetcher } from './prefetcher';

const flush = () => new Promise(process.nextTick);

test('a reply asked for ahead is taken once, and only while the circumstances are the same', async () => {
  let account = 'a';
  const page = prefetcher(
    async () => ({ of: account }),
    () => account,
  );
  expect(page.take()).toBeUndefined();

  page.ask();
  await flush();
  expect(page.take()?.data).toEqual({ of: 'a' });
  expect(page.take()).toBeUndefined();

  page.ask();
  account = 'b';
  expect(page.take()).toBeUndefined();
});

test('a reply asked for ahead is dropped after a minute, and a failed one once it has failed', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const page = prefetcher(
    () => Promise.reject(new Error('offline')),
    () => '',
  );
  page.ask();
  // Taken before the rejection has been handled, the request is still handed over, and the caller
  // gets its error.
  await expect(page.take()?.answer).rejects.toThrow('offline');
  page.ask();
  await flush();
  expect(page.take()).toBeUndefined();

  page.ask();
  // Exactly a minute is already too old: the age must be below 60,000 ms.
  now.mockReturnValue(60_000);
  expect(page.take()).toBeUndefined();
});

/*
 * Follows a reply from `ask` to `take`, with the account and the clock under the test's control.
 */
import { askedAhead } from './ahead';

/**
 * Lets the handlers of a settled promise run; before that, `known` isn't filled in and a failed
 * reply is still held.
 */
const flush = () => new Promise(process.nextTick);

test('an answer serves once, and only in the circumstances it was asked in', async () => {
  let account = 'a';
  const page = askedAhead(
    async () => ({ of: account }),
    () => account,
  );
  expect(page.take()).toBeUndefined();

  page.ask();
  await flush();
  expect(page.take()?.known).toEqual({ of: 'a' });
  expect(page.take()).toBeUndefined();

  page.ask();
  account = 'b';
  expect(page.take()).toBeUndefined();
});

test('an old answer is of no use, and a failure only reaches whoever waits for it', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const page = askedAhead(
    () => Promise.reject(new Error('offline')),
    () => '',
  );
  page.ask();
  // Taken before the failure is handled, so the caller gets the rejecting promise itself.
  await expect(page.take()?.answer).rejects.toThrow('offline');
  page.ask();
  await flush();
  expect(page.take()).toBeUndefined();

  page.ask();
  // Without a flush the failed reply is still held, so its age alone rules it out: exactly 60,000
  // ms is already too old.
  now.mockReturnValue(60_000);
  expect(page.take()).toBeUndefined();
});

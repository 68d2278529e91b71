/*
 * Checks when a repeated write is sent with the key of its first try and when it gets a new one.
 * Most tests send a write to a fake server that loses, refuses or accepts it, send the equal write
 * again, and compare the keys that the server saw. Payments, document actions and plain posts go
 * through the same cases where they share a rule. The key stores outlive each test, and the waits
 * run in real time.
 */
import { fakeServer, json, offline, type SeenRequest } from '@/testing/server';

import { saveStudio } from './documents';
import { setKeyOwner } from './keyedWrites';
import { Pay } from './payApi';
import { sendOnce } from './requests';

type Answer = () => Response | Promise<Response>;

/**
 * A key in the body comes first, because the header of such a write changes after a server error.
 */
const keyOf = ({ headers, body }: SeenRequest) =>
  JSON.parse(String(body)).requestId ?? headers['Idempotency-Key'];

/** Sends the write to a server that gives this answer; returns the key it was sent with. */
async function tryWrite(write: () => Promise<unknown>, answer: Answer): Promise<string> {
  const { seen } = fakeServer(answer);
  await write().catch(() => undefined);
  return keyOf(seen[0]!);
}

const fine = () => json({});

// Keys are kept between tests, so each test needs writes of its own.
let writes = 0;
/**
 * The fields are made once per write, so calling the returned function again sends equal JSON. The
 * new amount keeps other writes apart.
 */
const newWrite = (send: (fields: object) => Promise<unknown>) => {
  const fields = { amount: ++writes };
  return () => send(fields);
};
const pay = (fields: object) => Pay.command({ action: 'buy', ...fields });
const post = (fields: object) => sendOnce('/api/m/market', fields);

describe.each([
  ['a payment', pay],
  ['an action on a document', (fields: object) => saveStudio('order.place', fields)],
  ['a post', post],
])('%s whose reply was lost', (_what, send) => {
  test.each([
    ['keeps its key', 401],
    ['keeps its key', 408],
    ['keeps its key', 429],
    ['gets a new key', 400],
  ])('%s after a second try that was refused with status %i', async (outcome, status) => {
    const write = newWrite(send);
    const first = await tryWrite(write, offline);
    // The second try carries the first key whatever the answer is; the status decides only about
    // the third. A 400 settles the outcome and drops the key, while 401, 408 and 429 say nothing
    // about the first try.
    expect(await tryWrite(write, () => json({ error: 'لا.' }, status))).toBe(first);
    expect((await tryWrite(write, fine)) === first).toBe(outcome === 'keeps its key');
  });

  test.each([403, 404])('keeps its key after a %i from a proxy', async (status) => {
    const write = newWrite(send);
    const first = await tryWrite(write, offline);
    await tryWrite(write, () => new Response('Not found', { status }));
    expect(await tryWrite(write, fine)).toBe(first);
  });

  test('keeps its key for its own account only', async () => {
    const write = newWrite(send);
    const first = await tryWrite(write, offline);
    setKeyOwner(2);
    expect(await tryWrite(write, offline)).not.toBe(first);
    // The owner is part of what a key is stored under, so the first entry is found again. This
    // also restores the owner for later tests.
    setKeyOwner(null);
    expect(await tryWrite(write, fine)).toBe(first);
  });

  test('gets a new key once a later write has succeeded', async () => {
    const write = newWrite(send);
    const first = await tryWrite(write, offline);
    // Success forgets the lost writes that were stored before this one.
    await tryWrite(newWrite(send), fine);
    expect(await tryWrite(write, fine)).not.toBe(first);
  });
});

test.each([
  ['a payment', pay],
  ['an action on a document', (fields: object) => saveStudio('order.place', fields)],
])(
  '%s keeps its key after a server error, and sends another Idempotency-Key at each try',
  async (_what, send) => {
    const write = newWrite(send);
    const { seen } = fakeServer(() => json({ error: 'لا.' }, 500));
    for (let tries = 0; tries < 3; tries++) await write().catch(() => undefined);
    expect(new Set(seen.map(keyOf)).size).toBe(1);
    // Each 500 adds a "-" to the attempt: for a key K the headers are K, K- and K--, while the
    // body keeps K.
    expect(new Set(seen.map(({ headers }) => headers['Idempotency-Key'])).size).toBe(3);
  },
);

test('a lost write keeps its key when an earlier one or one to another path succeeds', async () => {
  const [earlierWrite, write] = [newWrite(post), newWrite(post)];
  await tryWrite(earlierWrite, offline);
  const first = await tryWrite(write, offline);
  // A retry keeps its early place in the key store, so its success forgets only what stands before
  // it, not the later write.
  await tryWrite(earlierWrite, fine);
  await tryWrite(() => sendOnce('/api/m/support', {}), fine);
  expect(await tryWrite(write, fine)).toBe(first);
});

test('a lost payment gets a new key once the wallet was loaded after it', async () => {
  const write = newWrite(pay);
  const { promise: lateReply, resolve } = pending();
  fakeServer(() => lateReply);
  // This load starts before the payment, so its reply can't show how the payment ended and mustn't
  // release the key.
  const earlierOverview = Pay.overview();
  const first = await tryWrite(write, offline);
  resolve(fine());
  await earlierOverview;
  expect(await tryWrite(write, offline)).toBe(first);

  fakeServer(offline);
  await expect(Pay.overview()).rejects.toThrow();
  expect(await tryWrite(write, offline)).toBe(first);

  fakeServer(fine);
  await Pay.overview();
  expect(await tryWrite(write, fine)).not.toBe(first);
});

// Expiry follows `performance.now()`. By the phone's clock, 10 minutes back would prolong the
// double-tap time, and 40 minutes forward would outlast the 30 of `KEY_LIFETIME_MS`.
test.each([
  ['back after a payment: the next payment gets a new key', fine, -10, false],
  ['forward after a lost reply: the payment keeps its key', offline, 40, true],
])('the user sets the phone’s clock %s', async (_name, answer, minutes, keepsKey) => {
  const write = newWrite(pay);
  const first = await tryWrite(write, answer);
  await later(1600);
  const real = Date.now;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => real() + minutes * 60_000);
  expect((await tryWrite(write, fine)) === first).toBe(keepsKey);
  clock.mockRestore();
});

test('an identical payment gets a new key only after its page has loaded and a moment has passed', async () => {
  const write = newWrite(pay);
  const first = await tryWrite(write, fine);
  fakeServer(async () => {
    await later(1000);
    return fine();
  });
  await Pay.listing(1);
  // The double-tap time starts again when the load ends: 1500 ms have passed since the payment,
  // but only 500 since its page appeared.
  await later(500);
  expect(await tryWrite(write, fine)).toBe(first);
  await later(1000);
  await Pay.listing(1);
  expect(await tryWrite(write, fine)).not.toBe(first);
});

test('a double tap on a payment sends the same key, even if its reply is lost', async () => {
  const write = newWrite(pay);
  const first = await tryWrite(write, fine);
  // The lost reply turns the finished entry into a lost one, which is kept for much longer than a
  // double tap. That's why the key is still there after 1600 ms.
  expect(await tryWrite(write, offline)).toBe(first);
  await later(1600);
  expect(await tryWrite(write, fine)).toBe(first);
});

test('each change of the payout account gets a new key, so that the last one counts', async () => {
  const saveAccount = (name: string) => () => Pay.command({ action: 'payout.profile', name });
  const first = await tryWrite(saveAccount('A'), offline);
  await tryWrite(saveAccount('B'), offline);
  // With its old key, the second A could be taken for a repeat of the first and skipped, which
  // would leave B in place.
  expect(await tryWrite(saveAccount('A'), fine)).not.toBe(first);
});

const later = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

function pending() {
  let resolve: (reply: Response) => void = () => {};
  // The executor runs at once, so `resolve` is already the real function when it is returned.
  const promise = new Promise<Response>((done) => (resolve = done));
  return { promise, resolve };
}

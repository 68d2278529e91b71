/*
 * Checks `api` and the modules around it against a simulated server and phone: what a request
 * carries, how replies and failures become values or an `ApiError`, when the offline cache
 * answers, and what a change of account does to requests under way. A test sets `server.answer` to
 * decide the reply and reads `server.seen` to learn what arrived. The token, the city and the
 * offline state live in modules that the tests share, so the order of steps within a test matters.
 */
import { broken, resetDevice, secureValues } from '@/testing/device';
import { fakeServer, hanging, json, offline } from '@/testing/server';

import {
  api,
  ApiError,
  isMissing,
  onSignInRefused,
  probeServer,
  qs,
  setLocation,
  type ApiRequestOptions,
} from './api';
import { audioSource } from './media';
import { offlineSnapshot } from './offline';
import { API_URL, setSelectedMarket } from './settings';
import { currentToken, isAccountChange, saveToken } from './token';

/**
 * Copies of the texts in `api.ts`, which doesn't export them. `UNAVAILABLE` is more than a wording
 * there: `isFromProxy` recognises a proxy's reply by comparing the message with it.
 */
const UNREACHABLE = 'تعذّر الاتصال بتافريو. تحقق من اتصالك بالإنترنت وحاول مجددًا.';
const UNAVAILABLE = 'الخدمة غير متاحة الآن. حاول مجددًا بعد قليل.';
const TOO_MANY = 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.';
const UNEXPECTED = 'حدث خطأ غير متوقع.';
const TOKEN_KEY = 'zelqa.market.token';

let server: ReturnType<typeof fakeServer>;

// City and token outlive a single test. A city left over would add `loc` to later addresses, and a
// token left over would turn a guest's request into an account's.
beforeEach(async () => {
  resetDevice();
  setLocation(null);
  server = fakeServer(() => json({ ok: true }));
  await saveToken(null);
});

async function requestFor(path: string, options?: ApiRequestOptions) {
  await api(path, options);
  return server.seen.at(-1)!;
}

/**
 * Turns a rejection into a value and a success into null, so that a test can compare the status or
 * see that nothing failed. The `ApiError` type is only declared here; tests that depend on the
 * class check it themselves.
 */
const failureOf = (path: string, options?: ApiRequestOptions) =>
  api(path, options).then(
    () => null,
    (failure: ApiError) => failure,
  );

test('a request has the method, body and headers that its options ask for', async () => {
  await saveToken('t1');
  setSelectedMarket('SA');
  // No method is given, so the body makes it a POST. `JSON.stringify` drops the undefined field.
  const write = await requestFor('/api/m/comments', { body: { text: 'أهلًا', none: undefined } });
  expect(write).toMatchObject({ method: 'POST', body: '{"text":"أهلًا"}' });
  expect(write.headers).toEqual({
    Accept: 'application/json',
    'x-tavrio-market': 'SA',
    'x-tavrio-distribution': 'android-apk',
    'x-tavrio-platform': 'android',
    Authorization: 'Bearer t1',
    'Content-Type': 'application/json',
    'Idempotency-Key': expect.any(String),
  });

  // Without a body there is nothing to describe, hence no `Content-Type`. The write still gets a
  // key of its own: if two different writes shared one, the server would answer the second with
  // the reply to the first.
  const empty = await requestFor('/api/m/auth/logout', { method: 'POST' });
  expect(empty.body).toBeUndefined();
  expect(empty.headers).not.toHaveProperty('Content-Type');
  expect(empty.headers['Idempotency-Key']).not.toBe(write.headers['Idempotency-Key']);

  // The form wins over the body. `Content-Type` must stay unset, because `fetch` adds it together
  // with the multipart boundary, which the caller doesn't know.
  const form = new FormData();
  const upload = await requestFor('/api/m/cv-files', { form, body: {} });
  expect(upload).toMatchObject({ method: 'POST', body: form });
  expect(upload.headers).not.toHaveProperty('Content-Type');

  // The token `t1` is still set, so only `anonymous` can be what keeps it out of the headers.
  const guest = await requestFor('/api/m/home', { anonymous: true });
  expect(guest.method).toBe('GET');
  expect(guest.headers).not.toHaveProperty('Authorization');
  expect(guest.headers).not.toHaveProperty('Idempotency-Key');
});

// Appending `loc` makes `URLSearchParams` write the whole query again, which turns `%20` into `+`.
// A `loc` already in the path wins over the city, and the city 0 counts as none.
test.each([
  [12, '/api/m/home?q=a%20b', '?q=a+b&loc=12'],
  [12, '/api/m/home?loc=3', '?loc=3'],
  [0, '/api/m/home', ''],
])('with the city %p a request to %s gets the query "%s"', async (city, path, search) => {
  setLocation(city);
  expect((await requestFor(path)).url.search).toBe(search);
});

// An undefined status means that the request goes through. A negative id counts as a whole path
// segment or as `listing` or `seller`, so `a-3` and `id=-3` pass. "NaN" is refused only where an
// id belongs; as a search text it is valid.
test.each([
  ['/api/m/listings/-3', 400],
  ['/api/m/listings/-3/availability', 400],
  ['/api/m/metrics?listing=-3', 400],
  ['/api/m/stories?a=1&seller=-3', 400],
  ['/api/m/seller?id=-3', undefined],
  ['/api/m/articles/a-3', undefined],
  [`/api/m/listings/${Number('a')}`, 404],
  [`/api/m/metrics?listing=${Number('a')}`, 404],
  ['/api/m/listings?q=NaN', undefined],
])('`api` checks the ids in %s before it asks the server: status %p', async (path, status) => {
  const failure = await failureOf(path);
  expect(server.seen).toHaveLength(status ? 0 : 1);
  expect(failure?.status).toBe(status);
});

/**
 * These two fail at different steps. `html` has no JSON content type, so it is taken for a proxy's
 * reply and its body isn't read. `brokenJson` passes that check and fails only when its text is
 * parsed.
 */
const html = (status: number) => new Response('<html>', { status });
const brokenJson = (status: number) =>
  new Response('{"a":', { status, headers: { 'content-type': 'application/json' } });

// Broken JSON loses its status: the parser's error isn't an `ApiError`, so `api` replaces it with
// status 0. A 401 is the exception, because `errorText` catches the error there and the session
// still learns of the refused token.
test.each([
  ['an error with a text', () => json({ error: 'الرقم مستخدم.' }, 409), 409, 'الرقم مستخدم.'],
  ['an error with a blank text', () => json({ error: ' ' }, 400), 400, UNEXPECTED],
  ['an error whose text is an object', () => json({ error: { code: 1 } }, 422), 422, UNEXPECTED],
  ['an error without a body', () => json(null, 404), 404, UNEXPECTED],
  ['an error with broken JSON', () => brokenJson(500), 0, UNREACHABLE],
  ['a refused sign-in with broken JSON', () => brokenJson(401), 401, UNEXPECTED],
  ['a success with broken JSON', () => brokenJson(200), 0, UNREACHABLE],
  ['HTML with status 200', () => html(200), 200, UNAVAILABLE],
  ['HTML with status 429', () => html(429), 429, TOO_MANY],
  ['a lost connection', offline, 0, UNREACHABLE],
])(
  '`api` throws an ApiError with a status and an Arabic message for %s',
  async (_name, answer, status, message) => {
    server.answer = answer;
    const failure = await failureOf('/api/m/me');
    expect(failure).toBeInstanceOf(ApiError);
    expect(failure).toMatchObject({ status, message });
  },
);

// Both 404 rows have the same status and differ only in who replied. A proxy's 404 says nothing
// about the record, so it mustn't count as missing.
test.each([
  ['a 404 with JSON', () => json({ error: 'الإعلان غير موجود.' }, 404), true],
  ['a 404 with HTML', () => html(404), false],
  ['no connection', offline, false],
])('isMissing recognises only a 404 of the server itself: %s', async (_name, answer, missing) => {
  server.answer = answer;
  expect(isMissing(await failureOf('/api/m/listings/1'))).toBe(missing);
});

describe('with fake timers', () => {
  // The clock is fixed because a "retry-after" date is measured from now: 00:01:31 on the same day
  // is 91 seconds away.
  beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2030, 0, 1) }));
  afterEach(() => jest.useRealTimers());

  // Fractions are rounded up and the wait ends at an hour: "1.2" gives 2 and "7200" gives 3600. A
  // date in the past gives 0, and unreadable text gives undefined.
  test.each([
    [undefined, 0],
    ['120', 120],
    ['1.2', 2],
    ['7200', 3600],
    ['Tue, 01 Jan 2030 00:01:31 GMT', 91],
    ['Mon, 31 Dec 2029 00:00:00 GMT', 0],
    ['soon', undefined],
  ])('the "retry-after" header %p gives retryAfter %p', async (header, seconds) => {
    server.answer = () => json({}, 429, header === undefined ? {} : { 'retry-after': header });
    expect((await failureOf('/api/m/auth/otp'))?.retryAfter).toBe(seconds);
  });

  test.each<[string, ApiRequestOptions, number]>([
    ['15 seconds', {}, 15_000],
    ['two minutes for an upload', { form: new FormData() }, 120_000],
    ['the given time', { timeoutMs: 6000 }, 6000],
  ])('a request to a server that doesn’t answer ends after %s', async (_name, options, limit) => {
    server.answer = hanging;
    const onEnd = jest.fn();
    // The request can't be awaited here, since the fake clock moves only when the test advances
    // it. One millisecond before the limit nothing may have ended yet.
    void failureOf('/api/m/me', options).then(onEnd);
    await jest.advanceTimersByTimeAsync(limit - 1);
    expect(onEnd).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(onEnd).toHaveBeenCalledWith(expect.objectContaining({ status: 0 }));
  });

  test('without a connection home is answered from the cache for a day, and the app shows since when', async () => {
    const savedAt = Date.now();
    server.answer = () => json({ page: 1 });
    await api('/api/m/home');
    // `api` doesn't wait for the cache to be written. Advancing by 0 lets that write finish before
    // the clock and the answer change.
    await jest.advanceTimersByTimeAsync(0);

    jest.setSystemTime(savedAt + 10 * 3_600_000);
    // The first two answers end as status 0 and the last two as 503, the only statuses for which
    // `api` turns to the cache.
    for (const answer of [offline, () => brokenJson(200), () => html(503), () => json({}, 503)]) {
      server.answer = answer;
      expect(await api('/api/m/home')).toEqual({ page: 1 });
      expect(offlineSnapshot()).toEqual({ savedAt });
    }
    // A live request skips the cache, another query has another key, and a 500 is passed on as it
    // is. None of these failures changes the saved time that the app shows.
    expect(await failureOf('/api/m/home', { live: true })).not.toBeNull();
    expect(await failureOf('/api/m/home?q=other')).not.toBeNull();
    server.answer = () => json({}, 500);
    expect((await failureOf('/api/m/home'))?.status).toBe(500);
    expect(offlineSnapshot()).toEqual({ savedAt });

    server.answer = () => json({ page: 2 });
    await api('/api/m/home');
    expect(offlineSnapshot()).toBeNull();
    await jest.advanceTimersByTimeAsync(0);

    // 25 hours after the second reply was stored it has expired, so the failure itself reaches the
    // caller.
    jest.setSystemTime(Date.now() + 25 * 3_600_000);
    server.answer = offline;
    expect((await failureOf('/api/m/home'))?.status).toBe(0);
  });
});

test.each([
  ['a success', () => json('of the first')],
  ['a refusal', () => json({ error: 'رصيدك 5 جنيه.' }, 409)],
  ['a refused token', () => json({}, 401)],
])('%s that arrives after the account has changed isn’t passed on', async (_name, answer) => {
  const refused = jest.fn();
  onSignInRefused(refused);
  await saveToken('first');
  // The server's promise hands its `resolve` to `answerLate`, so the test chooses the moment of
  // the reply: after the second token has been saved.
  let answerLate = (_reply: Response) => {};
  server.answer = () => new Promise((resolve) => (answerLate = resolve));
  const late = failureOf('/api/m/home');
  await saveToken('second');
  answerLate(answer());
  // The check in `finally` throws over a success and an error alike, so even the 401 becomes
  // status 0. The listener stays silent; otherwise the refusal of the first token would count
  // against the second account.
  const failure = await late;
  expect(failure).toMatchObject({ name: 'ApiError', status: 0 });
  expect(isAccountChange(failure)).toBe(true);
  expect(refused).not.toHaveBeenCalled();
});

// The request has no bearer, so the comparison with the current token is skipped.
test('a reply to a guest’s request is passed on even if the guest has signed in since', async () => {
  let answerLate = (_reply: Response) => {};
  server.answer = () => new Promise((resolve) => (answerLate = resolve));
  const late = api('/api/m/home');
  await saveToken('first');
  answerLate(json('for everybody'));
  expect(await late).toBe('for everybody');
});

test('the cache gives an account’s replies neither to another account nor to guests', async () => {
  await saveToken('first');
  let answerLate = (_reply: Response) => {};
  server.answer = () => new Promise((resolve) => (answerLate = resolve));
  const late = failureOf('/api/m/home');
  await saveToken('second');
  // Both accounts' cache keys start with `account:`, so the key alone can't keep them apart. This
  // reply stays out because the account check throws before `putBrowseCache` is reached.
  answerLate(json('of the first'));
  await late;

  server.answer = offline;
  expect(await failureOf('/api/m/home')).not.toBeNull();

  server.answer = () => json('of the second');
  await api('/api/m/home');
  // Saving the same token again isn't a change of account and must leave the cached reply in
  // place. A guest looks under `public:` and doesn't find it.
  await saveToken('second');
  server.answer = offline;
  expect(await api('/api/m/home')).toBe('of the second');
  expect(await failureOf('/api/m/home', { anonymous: true })).not.toBeNull();
});

test('saveToken sets the new token at once, and the last of several is stored', async () => {
  // The saves overlap on purpose. The current token changes without waiting for storage, and the
  // stored one must end as the last call's, not that of whichever write finishes last.
  const saves = [saveToken('a'), saveToken(null), saveToken('b')];
  expect(currentToken()).toBe('b');
  await Promise.all(saves);
  expect(secureValues.get(TOKEN_KEY)).toBe('b');
});

test('saveToken stores the token even if the cache can’t be cleared', async () => {
  broken.add('files.remove').add('files.writeText');
  await saveToken('b');
  expect(secureValues.get(TOKEN_KEY)).toBe('b');
});

test('saveToken empties a token that it can’t delete, and deletes the old one if the new one can’t be written', async () => {
  await saveToken('a');
  broken.add('secureStore.delete');
  await saveToken(null);
  expect(secureValues.get(TOKEN_KEY)).toBe('');

  // Written straight to the storage, past `saveToken`. When the new token can't be written, this
  // one must go too, or the next start would read another account's token.
  secureValues.set(TOKEN_KEY, 'of somebody else');
  broken.clear();
  broken.add('secureStore.set');
  await expect(saveToken('b')).rejects.toThrow();
  expect(secureValues.has(TOKEN_KEY)).toBe(false);
});

test('a sign-in during the first read of the stored token keeps the new token', async () => {
  // Isolation gives a token module that hasn't read its storage yet. The device module is loaded
  // inside as well, so that the spy sits on the instance which that token module uses.
  await jest.isolateModulesAsync(async () => {
    const tokenModule = require('./token') as typeof import('./token');
    const device = require('@/testing/device') as typeof import('@/testing/device');
    let answer = (_stored: string | null) => {};
    jest
      .spyOn(device.secureStore, 'get')
      .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const read = tokenModule.loadToken();
    await Promise.resolve();
    const saving = tokenModule.saveToken('new');
    // The old value arrives only after the new token was saved, so the read has to return the
    // newer one instead of its own result.
    answer('old');
    expect(await read).toBe('new');
    await saving;
    expect(tokenModule.currentToken()).toBe('new');
  });
});

test('audioSource adds the token to private files only', async () => {
  const voice = '/api/m/audio/7';
  expect(audioSource(voice)).toEqual({ uri: API_URL + voice });
  await saveToken('t1');
  expect(audioSource(voice).headers).toEqual({ Authorization: 'Bearer t1' });
  expect(audioSource('/media/a.jpg')).toEqual({ uri: '/media/a.jpg' });
  // The path matches a private file, but the host is another one, and the token mustn't be sent
  // there.
  expect(audioSource('https://other.example/api/m/audio/7').headers).toBeUndefined();
});

test('`qs` leaves out empty values', () => {
  // 0 is kept although it is falsy, because page 0 is a real value. False is left out and true
  // becomes 1.
  expect(qs({ country: 'EG', page: 0, q: '', verified: false, near: true, city: 'a b' })).toBe(
    '?country=EG&page=0&near=1&city=a+b',
  );
  expect(qs({ a: null, b: undefined })).toBe('');
});

test('probeServer reads the usable rows of the categories and fields, and refuses any other reply', async () => {
  const cars = { id: 1, slug: 'cars', name: 'سيارات', icon: 'car', tint: '#fff' };
  const size = { key: 'size', label: 'المقاس', type: 'select' };
  const field = { ...size, options: ['S', 'M'] };
  // `cars` vanishes because its value isn't a list. Of the rows in `sports` only `field` survives:
  // `size` is a select without options, and "constructor" is a name that plain objects inherit.
  const attrs = { cars: 'x', sports: [null, size, field, { ...field, key: 'constructor' }, {}] };
  const reply = { cats: [cars, null, 'x'], govs: [], attrs };
  server.answer = () => json({ ...reply, stats: { listings: 0 } });
  const meta = await probeServer();
  expect(meta.cats).toEqual([{ ...cars, subs: [] }]);
  expect(meta.attrs).toEqual({ sports: [field] });

  // The third reply lacks `stats` and the last has its count as text. `readCatalogMeta` throws for
  // each, and `probeServer` turns that into a 502.
  for (const wrong of [null, [], reply, { ...reply, stats: { listings: '9' } }]) {
    server.answer = () => json(wrong);
    await expect(probeServer()).rejects.toMatchObject({ status: 502 });
  }
});

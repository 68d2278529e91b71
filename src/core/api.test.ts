import { broken, keys, resetDevice } from '@/testing/device';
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

const UNREACHABLE = 'تعذّر الاتصال بتافريو. تحقق من اتصالك بالإنترنت وحاول مجددًا.';
const UNAVAILABLE = 'الخدمة غير متاحة الآن. حاول مجددًا بعد قليل.';
const TOO_MANY = 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.';
const UNEXPECTED = 'حدث خطأ غير متوقع.';
const TOKEN_KEY = 'zelqa.market.token';

let server: ReturnType<typeof fakeServer>;

beforeEach(async () => {
  resetDevice();
  setLocation(null);
  server = fakeServer(() => json({ ok: true }));
  await saveToken(null);
});

async function sent(path: string, options?: ApiRequestOptions) {
  await api(path, options);
  return server.seen.at(-1)!;
}

const failureOf = (path: string, options?: ApiRequestOptions) =>
  api(path, options).then(
    () => null,
    (failure: ApiError) => failure,
  );

test('a request tells who asks, from where and with what', async () => {
  await saveToken('t1');
  setSelectedMarket('SA');
  const write = await sent('/api/m/comments', { body: { text: 'أهلًا', none: undefined } });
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

  const empty = await sent('/api/m/auth/logout', { method: 'POST' });
  expect(empty.body).toBeUndefined();
  expect(empty.headers).not.toHaveProperty('Content-Type');
  expect(empty.headers['Idempotency-Key']).not.toBe(write.headers['Idempotency-Key']);

  const form = new FormData();
  const upload = await sent('/api/m/cv-files', { form, body: {} });
  expect(upload).toMatchObject({ method: 'POST', body: form });
  expect(upload.headers).not.toHaveProperty('Content-Type');

  const guest = await sent('/api/m/home', { anonymous: true });
  expect(guest.method).toBe('GET');
  expect(guest.headers).not.toHaveProperty('Authorization');
  expect(guest.headers).not.toHaveProperty('Idempotency-Key');
});

test.each([
  [12, '/api/m/home?q=a%20b', '?q=a+b&loc=12'],
  [12, '/api/m/home?loc=3', '?loc=3'],
  [0, '/api/m/home', ''],
])('with the city %p, %s ends in "%s"', async (city, path, search) => {
  setLocation(city);
  expect((await sent(path)).url.search).toBe(search);
});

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
])('%s is refused before it goes out: %p', async (path, status) => {
  const failure = await failureOf(path);
  expect(server.seen).toHaveLength(status ? 0 : 1);
  expect(failure?.status).toBe(status);
});

const html = (status: number) => new Response('<html>', { status });
const brokenJson = (status: number) =>
  new Response('{"a":', { status, headers: { 'content-type': 'application/json' } });

test.each([
  ['the server says why', () => json({ error: 'الرقم مستخدم.' }, 409), 409, 'الرقم مستخدم.'],
  ['a blank error', () => json({ error: ' ' }, 400), 400, UNEXPECTED],
  ['an error that is no text', () => json({ error: { code: 1 } }, 422), 422, UNEXPECTED],
  ['a null body', () => json(null, 404), 404, UNEXPECTED],
  ['an error that does not parse', () => brokenJson(500), 0, UNREACHABLE],
  ['a refused sign-in that does not parse', () => brokenJson(401), 401, UNEXPECTED],
  ['a success that does not parse', () => brokenJson(200), 0, UNREACHABLE],
  ['a page in place of data', () => html(200), 200, UNAVAILABLE],
  ['a page that says wait', () => html(429), 429, TOO_MANY],
  ['no connection', offline, 0, UNREACHABLE],
])('%s', async (_name, answer, status, message) => {
  server.answer = answer;
  const failure = await failureOf('/api/m/me');
  expect(failure).toBeInstanceOf(ApiError);
  expect(failure).toMatchObject({ status, message });
});

test.each([
  ['the server knows of no such thing', () => json({ error: 'الإعلان غير موجود.' }, 404), true],
  ["somebody else's page says so", () => html(404), false],
  ['no connection', offline, false],
])('%s', async (_name, answer, missing) => {
  server.answer = answer;
  expect(isMissing(await failureOf('/api/m/listings/1'))).toBe(missing);
});

describe('with a clock', () => {
  beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2030, 0, 1) }));
  afterEach(() => jest.useRealTimers());

  test.each([
    [undefined, 0],
    ['120', 120],
    ['1.2', 2],
    ['7200', 3600],
    ['Tue, 01 Jan 2030 00:01:31 GMT', 91],
    ['Mon, 31 Dec 2029 00:00:00 GMT', 0],
    ['soon', undefined],
  ])('"retry-after" %p asks for %p seconds', async (header, seconds) => {
    server.answer = () => json({}, 429, header === undefined ? {} : { 'retry-after': header });
    expect((await failureOf('/api/m/auth/otp'))?.retryAfter).toBe(seconds);
  });

  test.each<[string, ApiRequestOptions, number]>([
    ['a call', {}, 15_000],
    ['an upload', { form: new FormData() }, 120_000],
    ['its own limit', { timeoutMs: 6000 }, 6000],
  ])('a server that hangs: %s', async (_name, options, limit) => {
    server.answer = hanging;
    const ended = jest.fn();
    void failureOf('/api/m/me', options).then(ended);
    await jest.advanceTimersByTimeAsync(limit - 1);
    expect(ended).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(ended).toHaveBeenCalledWith(expect.objectContaining({ status: 0 }));
  });

  test('a day of browsing without a server', async () => {
    const savedAt = Date.now();
    server.answer = () => json({ page: 1 });
    await api('/api/m/home');
    await jest.advanceTimersByTimeAsync(0);

    jest.setSystemTime(savedAt + 10 * 3_600_000);
    for (const answer of [offline, () => brokenJson(200), () => html(503), () => json({}, 503)]) {
      server.answer = answer;
      expect(await api('/api/m/home')).toEqual({ page: 1 });
      expect(offlineSnapshot()).toEqual({ savedAt });
    }
    expect(await failureOf('/api/m/home', { live: true })).not.toBeNull();
    expect(await failureOf('/api/m/home?q=other')).not.toBeNull();
    server.answer = () => json({}, 500);
    expect((await failureOf('/api/m/home'))?.status).toBe(500);
    expect(offlineSnapshot()).toEqual({ savedAt });

    server.answer = () => json({ page: 2 });
    await api('/api/m/home');
    expect(offlineSnapshot()).toBeNull();
    await jest.advanceTimersByTimeAsync(0);

    jest.setSystemTime(Date.now() + 25 * 3_600_000);
    server.answer = offline;
    expect((await failureOf('/api/m/home'))?.status).toBe(0);
  });
});

test.each([
  ['a reply', () => json('of the first')],
  ['a refusal', () => json({ error: 'رصيدك 5 جنيه.' }, 409)],
  ['an ended sign-in', () => json({}, 401)],
])('%s for whoever has left counts as none', async (_name, answer) => {
  const refused = jest.fn();
  onSignInRefused(refused);
  await saveToken('first');
  let answerLate = (_reply: Response) => {};
  server.answer = () => new Promise((resolve) => (answerLate = resolve));
  const late = failureOf('/api/m/home');
  await saveToken('second');
  answerLate(answer());
  const failure = await late;
  expect(failure).toMatchObject({ name: 'ApiError', status: 0 });
  expect(isAccountChange(failure)).toBe(true);
  expect(refused).not.toHaveBeenCalled();
});

test('whoever signs in keeps what they asked for as a guest', async () => {
  let answerLate = (_reply: Response) => {};
  server.answer = () => new Promise((resolve) => (answerLate = resolve));
  const late = api('/api/m/home');
  await saveToken('first');
  answerLate(json('for everybody'));
  expect(await late).toBe('for everybody');
});

test('one account never sees the saved replies of another, nor a guest those of an account', async () => {
  await saveToken('first');
  let answerLate = (_reply: Response) => {};
  server.answer = () => new Promise((resolve) => (answerLate = resolve));
  const late = failureOf('/api/m/home');
  await saveToken('second');
  answerLate(json('of the first'));
  await late;

  server.answer = offline;
  expect(await failureOf('/api/m/home')).not.toBeNull();

  server.answer = () => json('of the second');
  await api('/api/m/home');
  await saveToken('second');
  server.answer = offline;
  expect(await api('/api/m/home')).toBe('of the second');
  expect(await failureOf('/api/m/home', { anonymous: true })).not.toBeNull();
});

test('a new token is in force at once and the last one is kept', async () => {
  const saves = [saveToken('a'), saveToken(null), saveToken('b')];
  expect(currentToken()).toBe('b');
  await Promise.all(saves);
  expect(keys.get(TOKEN_KEY)).toBe('b');
});

test('a cache that cannot be cleared does not stop a change of account', async () => {
  broken.add('files.remove').add('files.writeText');
  await saveToken('b');
  expect(keys.get(TOKEN_KEY)).toBe('b');
});

test('a token that cannot be deleted is emptied, one that cannot be written leaves no other', async () => {
  await saveToken('a');
  broken.add('secureStore.delete');
  await saveToken(null);
  expect(keys.get(TOKEN_KEY)).toBe('');

  keys.set(TOKEN_KEY, 'of somebody else');
  broken.clear();
  broken.add('secureStore.set');
  await expect(saveToken('b')).rejects.toThrow();
  expect(keys.has(TOKEN_KEY)).toBe(false);
});

test('a slow read at the start does not undo a sign-in', async () => {
  await jest.isolateModulesAsync(async () => {
    const fresh = require('./token') as typeof import('./token');
    const device = require('@/testing/device') as typeof import('@/testing/device');
    let answer = (_stored: string | null) => {};
    jest
      .spyOn(device.secureStore, 'get')
      .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const read = fresh.loadToken();
    await Promise.resolve();
    const saved = fresh.saveToken('new');
    answer('old');
    expect(await read).toBe('new');
    await saved;
    expect(fresh.currentToken()).toBe('new');
  });
});

test('private files go with the token, public ones without', async () => {
  const voice = '/api/m/audio/7';
  expect(audioSource(voice)).toEqual({ uri: API_URL + voice });
  await saveToken('t1');
  expect(audioSource(voice).headers).toEqual({ Authorization: 'Bearer t1' });
  expect(audioSource('/media/a.jpg')).toEqual({ uri: '/media/a.jpg' });
  expect(audioSource('https://other.example/api/m/audio/7').headers).toBeUndefined();
});

test('a query leaves out what is empty', () => {
  expect(qs({ country: 'EG', page: 0, q: '', verified: false, near: true, city: 'a b' })).toBe(
    '?country=EG&page=0&near=1&city=a+b',
  );
  expect(qs({ a: null, b: undefined })).toBe('');
});

test('a server is known by its catalogue, of which only usable rows are taken', async () => {
  const cars = { id: 1, slug: 'cars', name: 'سيارات', icon: 'car', tint: '#fff' };
  const size = { key: 'size', label: 'المقاس', type: 'select' };
  const whole = { ...size, options: ['S', 'M'] };
  const attrs = { cars: 'x', sports: [null, size, whole, { ...whole, key: 'constructor' }, {}] };
  const catalogue = { cats: [cars, null, 'x'], govs: [], attrs };
  server.answer = () => json({ ...catalogue, stats: { listings: 0 } });
  const meta = await probeServer();
  expect(meta.cats).toEqual([{ ...cars, subs: [] }]);
  expect(meta.attrs).toEqual({ sports: [whole] });

  for (const reply of [null, [], catalogue, { ...catalogue, stats: { listings: '9' } }]) {
    server.answer = () => json(reply);
    await expect(probeServer()).rejects.toMatchObject({ status: 502 });
  }
});

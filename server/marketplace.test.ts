/** @jest-environment node */
import type { ListingRecord } from '@/core/wire/listing';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS, type Marketplace } from './marketplace';

interface CallOptions {
  method?: string;
  body?: unknown;
  token?: string;
}

// The tests read single fields of many kinds of replies.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Reply = { status: number; headers: Headers; json: any };

/**
 * Passes a request straight to `market.fetch`, with no network, and parses the reply as JSON, so
 * it suits JSON replies alone. A body makes the method POST unless one is named; a POST without a
 * body, such as signing out, has to name it.
 */
async function ask(market: Marketplace, path: string, options: CallOptions = {}): Promise<Reply> {
  const { body, token, method = body === undefined ? 'GET' : 'POST' } = options;
  const reply = await market.fetch(
    new Request(`http://market${path}`, {
      method,
      headers: token ? { authorization: `Bearer ${token}` } : {},
      ...(body !== undefined && { body: JSON.stringify(body) }),
    }),
  );
  return { status: reply.status, headers: reply.headers, json: await reply.json() };
}

const signIn = async (market: Marketplace, account: keyof typeof DEMO_ACCOUNTS): Promise<string> =>
  (await ask(market, '/api/m/auth/login', { body: DEMO_ACCOUNTS[account] })).json.token;

const searchPath = (query: Record<string, string>) =>
  `/api/m/listings?${new URLSearchParams({ country: 'EG', ...query })}`;

/**
 * One listing in the text form that `publish` reads. The saved-search test depends on its title
 * and price: it contains آيفون, and 20000 is within that search's maximum of 30000.
 */
const PHONE_LISTING = `
آيفون 13 أبيض جديد
phones | 20000 | المعادي | karim | 0m | phone white | delivery:shipping
brand=آبل; condition=جديد
متبرشم.`;

describe('search', () => {
  // One marketplace serves all the search tests because they only read from it. The tests that
  // change listings or accounts create their own.
  const market = createMarketplace();

  // Each row pairs a query with a check of one returned listing. The seed data must hold at least
  // one match for each row and at least one listing that the query leaves out, or the test below
  // fails.
  test.each<[Record<string, string>, (item: ListingRecord) => boolean]>([
    [
      { cat: 'mobiles', max: '15000' },
      (item) => item.cat_slug === 'mobiles' && item.price! <= 15000,
    ],
    [{ cat: 'phones', condition: 'مستعمل' }, (item) => item.attrs?.condition === 'مستعمل'],
    [{ free: '1' }, (item) => item.attrs?._free === '1'],
    [{ delivery: 'shipping' }, (item) => String(item.attrs?._delivery).includes('shipping')],
    [{ verified: '1', accountType: 'business' }, (item) => item.verified === true],
    [{ propertyType: 'أراضي' }, (item) => /^lands?/.test(item.sub_slug!)],
    [{ gov: '2' }, (item) => item.gov === 'الجيزة'],
    [{ areas: '101|g2' }, (item) => item.city === 'مدينة نصر' || item.gov === 'الجيزة'],
    [{ lat: '30.0444', lng: '31.2357', radius: '10' }, (item) => item.km! <= 10],
    [{ place: 'abroad' }, (item) => item.market !== 'EG'],
    [
      { cat: 'cars-sale', specs: '[{"key":"year","min":2019},{"key":"fuel","value":"بنزين"}]' },
      (item) => Number(item.attrs?.year) >= 2019 && item.attrs?.fuel === 'بنزين',
    ],
    [{ q: 'شقة في طنطا تحت 2 مليون' }, (item) => item.city === 'طنطا' && item.price! <= 2e6],
  ])(
    'a search with %j returns only matching listings, and count=1 their number',
    async (query, matches) => {
      const { json } = await ask(market, searchPath(query));
      const count = await ask(market, searchPath({ ...query, count: '1' }));
      // Without this, an empty reply would pass the next check, which only looks for items that
      // don't match.
      expect(json.items.length).toBeGreaterThan(0);
      expect(json.items.filter((item: ListingRecord) => !matches(item))).toEqual([]);
      expect(count.json).toEqual({ total: json.total });
      // Catches a parameter that the server ignores: its total would equal that of the search
      // without filters.
      expect(json.total).toBeLessThan((await ask(market, searchPath({}))).json.total);
    },
  );

  test.each([
    ['price_asc', (a: ListingRecord, b: ListingRecord) => a.price! <= b.price!],
    ['price_desc', (a: ListingRecord, b: ListingRecord) => a.price! >= b.price!],
    ['new_only', (a: ListingRecord, b: ListingRecord) => a.created_at! >= b.created_at!],
    ['near', (a: ListingRecord, b: ListingRecord) => a.km! <= b.km!],
  ])('sort=%s sorts the results', async (sort, isInOrder) => {
    const query = { sort, cat: 'electronics', place: 'local', lat: '31.2', lng: '29.9' };
    const { items } = (await ask(market, searchPath(query))).json;
    // Comparing neighbours is enough to prove the whole order. Equal values pass, so prices 100,
    // 100, 250 count as ascending.
    for (let i = 1; i < items.length; i++) expect(isInOrder(items[i - 1], items[i])).toBe(true);
  });

  test('a misspelt word is corrected, and a meaningless one finds nothing', async () => {
    const misspelt = (await ask(market, searchPath({ q: 'ايفوم' }))).json;
    expect(misspelt).toMatchObject({
      corrected: true,
      didYouMean: 'آيفون',
      originalQuery: 'ايفوم',
    });
    expect(misspelt.total).toBeGreaterThan(0);
    // A phrase that asks for too much leads to a shorter suggestion: of the three words only شقة
    // remains. The made-up word below isn't corrected and gets a `recovery` text instead.
    const tooMuch = (await ask(market, searchPath({ q: 'شقة مع جاكوزي' }))).json;
    expect(tooMuch.didYouMean).toBe('شقة');
    const senseless = (await ask(market, searchPath({ q: 'زقطوطة' }))).json;
    expect(senseless).toMatchObject({ items: [], total: 0, corrected: false });
    expect(senseless.recovery).toEqual(expect.any(String));
  });
});

test('the pages of the feed have every listing once, and new listings come first', async () => {
  const market = createMarketplace();
  const feed = async (query: string) => (await ask(market, `/api/m/feed?country=EG&${query}`)).json;
  const first = await feed('seed=7&page=1');
  const ids: number[] = first.items.map(({ id }: ListingRecord) => id);
  // Follows `hasMore` to the end, sending the same seed and the first page's anchor each time so
  // that all pages belong to one run of the feed.
  for (let page = 2, hasMore = first.hasMore; hasMore; page++) {
    const next = await feed(`seed=7&page=${page}&anchor=${first.anchor}`);
    ids.push(...next.items.map(({ id }: ListingRecord) => id));
    hasMore = next.hasMore;
  }
  // A set drops repeated ids, so equal sizes mean no listing came twice. The next line compares
  // with the search's total, so none is missing either.
  expect(new Set(ids).size).toBe(ids.length);
  expect(ids.length).toBe((await ask(market, searchPath({ count: '1' }))).json.total);

  // This market runs on the real clock. Without the pause the new listing could get the same
  // millisecond as the anchor and not count as newer.
  await new Promise((later) => setTimeout(later, 2));
  const [newId] = market.publish(PHONE_LISTING);
  const news = await ask(market, `/api/m/feed/new-count?country=EG&since=${first.anchor}`);
  expect(news.json).toEqual({ count: 1 });
  const renewed = await feed(`seed=8&page=1&since=${first.anchor}`);
  expect([renewed.newCount, renewed.items[0].id]).toEqual([1, newId]);
});

describe('accounts', () => {
  test('a token works until its owner signs out', async () => {
    const market = createMarketplace();
    const token = await signIn(market, 'buyer');
    expect((await ask(market, '/api/m/me', { token })).json.user.phone).toBe(
      DEMO_ACCOUNTS.buyer.phone,
    );
    await ask(market, '/api/m/auth/logout', { method: 'POST', token });
    expect((await ask(market, '/api/m/me', { token })).status).toBe(401);
    expect((await ask(createMarketplace(), '/api/m/me', { token })).status).toBe(401);
  });

  test('registration accepts only the code that was sent, and only once', async () => {
    const texts: string[] = [];
    const market = createMarketplace({ deliver: ({ text }) => texts.push(text) });
    const phone = '01055555555';
    const person = { name: 'ليلى', phone, password: 'longenough', confirm: 'longenough' };
    const register = (otp: string) =>
      ask(market, '/api/m/auth/register', { body: { ...person, accountType: 'individual', otp } });

    const codeRequest = { body: { phone, purpose: 'register' } };
    await ask(market, '/api/m/auth/otp', codeRequest);
    const code = texts[0]!.slice(-6);
    const tooSoon = await ask(market, '/api/m/auth/otp', codeRequest);
    // The second request comes at once and has to be told to wait more than 50 seconds. A missing
    // header also fails, since `Number(null)` is 0.
    expect([tooSoon.status, Number(tooSoon.headers.get('retry-after')) > 50]).toEqual([429, true]);

    // A wrong code must not use up the right one, which still has to work on the next line. The
    // repeat at the end gets 409, not the 400 of a wrong code.
    expect((await register('000000')).status).toBe(400);
    const { json } = await register(code);
    expect((await ask(market, '/api/m/me', { token: json.token })).json.user.name).toBe('ليلى');
    expect((await register(code)).status).toBe(409);
  });

  test('members can’t change others’ listings or read others’ conversations', async () => {
    const market = createMarketplace();
    const [buyer, seller] = [await signIn(market, 'buyer'), await signIn(market, 'seller')];
    const listings = (await ask(market, '/api/m/my/listings?country=EG', { token: seller })).json
      .items;
    const change = { method: 'PATCH', body: { status: 'sold' } };
    const path = `/api/m/my/listings/${listings[0].id}`;
    expect((await ask(market, path, { ...change, token: buyer })).status).toBe(403);
    expect((await ask(market, path, { ...change, token: seller })).status).toBe(200);
    // `constructor` is a property that plain objects inherit, so a status table checked with `in`
    // or a bare lookup would accept it. Only a table's own keys may count.
    const unknown = { ...change, body: { status: 'constructor' }, token: seller };
    expect((await ask(market, path, unknown)).status).toBe(400);

    const [chat] = (await ask(market, '/api/m/conversations', { token: buyer })).json.items;
    // There must be something unread at the start, or the final check for 0 would prove nothing.
    expect(chat.unread).toBeGreaterThan(0);
    const thread = `/api/m/conversations/${chat.id}`;
    // Someone outside the conversation gets 404 rather than 403, which would confirm that the
    // conversation exists.
    expect((await ask(market, thread, { token: seller })).status).toBe(404);
    await ask(market, thread, { token: buyer });
    const read = (await ask(market, '/api/m/conversations', { token: buyer })).json.items;
    expect(read.find(({ id }: { id: number }) => id === chat.id).unread).toBe(0);
  });

  test('deleting an account removes its goods from the shops and from carts', async () => {
    const market = createMarketplace();
    const [buyer, seller] = [await signIn(market, 'buyer'), await signIn(market, 'seller')];
    const { id } = (await ask(market, '/api/m/me', { token: seller })).json.user;
    const shops = async () => (await ask(market, '/api/m/studio', { token: buyer })).json;
    const isTheirs = (offer: { seller: number }) => offer.seller === id;
    const before = await shops();
    const body = { action: 'cart.set', offer: before.offers.find(isTheirs).id, quantity: 1 };
    const reply = await ask(market, '/api/m/studio', { token: buyer, body });
    expect(reply.json.cart).toContainEqual(expect.objectContaining({ offer: body.offer }));

    const payoutAccount = {
      method: 'mobile_wallet',
      holder: 'أحمد فؤاد',
      destination: '01012345678',
    };
    // The commands run one after the other, so the payout account is set before the payout is
    // requested. Using the action as `requestId` gives the two commands different ids.
    for (const command of [
      { action: 'payout.profile', ...payoutAccount },
      { action: 'payout.request' },
    ]) {
      const requestId = command.action;
      await ask(market, '/api/m/payments', { token: seller, body: { requestId, ...command } });
    }
    await ask(market, '/api/m/me', { method: 'DELETE', token: seller });
    const { offers, cart, orders } = await shops();
    expect(offers.filter(isTheirs)).toEqual([]);
    expect(cart).not.toContainEqual(expect.objectContaining({ offer: body.offer }));
    // The goods disappear, but the buyer's orders stay: there are as many as before the deletion.
    expect(orders).toHaveLength(before.orders.length);
  });
});

test('a member can save a listing and undo that, and all replies say whether it is saved', async () => {
  const market = createMarketplace();
  const token = await signIn(market, 'buyer');
  const { id } = (await ask(market, searchPath({ q: 'آيفون' }))).json.items[0];
  const toggleSaved = async () =>
    (await ask(market, `/api/m/favorites/${id}`, { method: 'POST', token })).json.fav;

  expect(await toggleSaved()).toBe(true);
  const page = (await ask(market, `/api/m/listings/${id}`, { token })).json.listing;
  const favourites = (await ask(market, '/api/m/favorites', { token })).json.items;
  expect(page.fav).toBe(true);
  expect(favourites.map((item: ListingRecord) => item.id)).toContain(id);
  // The flag belongs to the one who asks: without a token the same listing isn't saved.
  expect((await ask(market, `/api/m/listings/${id}`)).json.listing.fav).toBe(false);
  expect(await toggleSaved()).toBe(false);
});

test('a saved search counts the new listings since it was last opened', async () => {
  // The test moves this clock by hand. Counted from the start, the search is saved at 0, the
  // listing appears at 1000 ms and the search is marked as seen at 2000 ms, so the order of events
  // doesn't depend on real time.
  let clock = Date.now();
  const market = createMarketplace({ now: () => clock });
  const token = await signIn(market, 'buyer');
  const path = '/api/m/saved-searches';
  await ask(market, path, {
    token,
    body: { title: 'آيفون', query: { country: 'EG', q: 'آيفون', max: 30000 } },
  });
  clock += 1000;
  market.publish(PHONE_LISTING);
  const [search] = (await ask(market, path, { token })).json.items;
  expect([search.fresh, search.matched]).toEqual([1, 1]);
  clock += 1000;
  const reply = await ask(market, path, {
    token,
    method: 'PATCH',
    body: { id: search.id, seen: true },
  });
  expect([reply.json.items[0].fresh, reply.json.items[0].matched]).toEqual([0, 1]);
});

test('home lists the newest jobs first, even for members with a city', async () => {
  const { buyer } = visitorsOf(createMarketplace());
  const { jobs } = (await buyer.call('home')) as { jobs: ListingRecord[] };
  const times = jobs.map(({ created_at }) => created_at!);
  // `toSorted` without a comparison sorts as text, so this suits times whose text order is their
  // time order. Equal times pass.
  expect(times).toEqual(times.toSorted().toReversed());
});

describe('misbehave', () => {
  const market = createMarketplace();
  const path = '/api/m/home';
  const fetchHome = (signal?: AbortSignal) =>
    market.fetch(new Request(`http://market${path}`, signal ? { signal } : {}));

  // The market is shared, so a fault left by one test, even a failed one, would spoil the replies
  // in the next.
  afterEach(() => market.behave());

  test('a fault ends when the function that `misbehave` returned is called', async () => {
    const end = market.misbehave({ path: /^\/api/, how: { status: 429, retryAfter: 9 } });
    const refused = await ask(market, path);
    expect([refused.status, refused.headers.get('retry-after')]).toEqual([429, '9']);
    end();
    expect((await ask(market, path)).status).toBe(200);
  });

  test('a fault affects only its own method and path', async () => {
    market.misbehave({ path, method: 'POST', how: { status: 500 } });
    expect((await ask(market, path)).status).toBe(200);
    expect((await ask(market, path, { method: 'POST' })).status).toBe(500);
  });

  test('a fault can drop fields, change types, break the JSON or delay the reply forever', async () => {
    // Dropped names apply at any depth: `deals` goes from the reply itself and `title` from the
    // jobs inside it, while a job's `id` stays.
    market.misbehave({ path, how: { drop: ['deals', 'title'] } });
    const dropped = (await ask(market, path)).json;
    expect(dropped.deals).toBeUndefined();
    expect(dropped.jobs[0].id).toBeGreaterThan(0);
    expect(dropped.jobs[0].title).toBeUndefined();

    // The earlier rule hasn't been ended, so the newest one must win: with `deals` still dropped,
    // the reply couldn't equal the object below.
    market.misbehave({ path, how: { mistype: true } });
    expect((await ask(market, path)).json).toEqual({ deals: 'list', near: 'list', jobs: 'list' });

    market.misbehave({ path, how: 'broken-json' });
    // The request itself succeeds and only parsing fails, so `fetchHome` is used in place of
    // `ask`, which would parse at once.
    await expect((await fetchHome()).json()).rejects.toThrow();

    market.misbehave({ path, how: 'hang' });
    const caller = new AbortController();
    const hanging = fetchHome(caller.signal);
    // A reply that never comes can't be awaited, so a 20 ms timer races it and has to win.
    // Aborting then has to reject the pending request, or the last check would wait until the test
    // times out.
    expect(
      await Promise.race([hanging, new Promise((resolve) => setTimeout(resolve, 20, 'waiting'))]),
    ).toBe('waiting');
    caller.abort();
    await expect(hanging).rejects.toThrow();
  });
});

test('scripts in an uploaded SVG file are blocked', async () => {
  const market = createMarketplace();
  const authorization = `Bearer ${await signIn(market, 'seller')}`;
  // The form goes in as it is, because Request then sets the multipart content type with its
  // boundary; `ask` would turn it into JSON.
  const body = new FormData();
  body.append('file', new File(['<svg><script/></svg>'], 'a.svg', { type: 'image/svg+xml' }));
  const call = { method: 'POST', headers: { authorization }, body };
  const reply = await market.fetch(new Request('http://market/api/m/catalog-media', call));
  const { uri } = (await reply.json()) as { uri: string };
  const picture = await market.fetch(new Request(`http://market${uri}`));
  // The file is still served; the header stops a browser from running the scripts in it. The
  // pattern wants `sandbox` after `default-src 'none'`, so swapping the two would fail.
  expect(picture.headers.get('content-security-policy')).toMatch(/default-src 'none'.*sandbox/);
});

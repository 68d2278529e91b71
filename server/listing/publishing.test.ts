/** @jest-environment node */
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';

/**
 * All tests share this clock and one marketplace, so time moves forward from test to test and
 * earlier listings stay in place.
 */
const clock = { now: Date.now() };
const sms: string[] = [];
const market = createMarketplace({
  now: () => clock.now,
  deliver: ({ text }) => void sms.push(text),
});
const people = visitorsOf(market);
/**
 * `ask` reads this variable at each call, so assigning it switches who sends the next request. It
 * goes back to the seller before each test.
 */
let me = people.seller;

const ask = async (call: string, body?: object) => (await me.ask(call, body)).json;

/**
 * A complete form that passes every check, so a test changes only the fields it is about. Its
 * `attrs` include `_mk`, which is dropped because sellers may not set it.
 */
function form(change: Record<string, string> = {}): FormData {
  const fields = {
    country: 'EG',
    sub: 'cameras',
    title: 'كاميرا فورية زرقاء',
    body: 'بحالة ممتازة',
    price: '3400',
    city: '101',
    phone: '01112345678',
    attrs: '{"brand":"لايكا","_street":"شارع 9","_mk":"SA"}',
    ...change,
  };
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return form;
}

const find = async (q: string) =>
  (await ask(`GET listings?country=EG&q=${encodeURIComponent(q)}`)).items;

beforeEach(() => void (me = people.seller));

test('a new listing is found by a search, without the details that only its seller sees', async () => {
  const { id } = await ask('POST /api/listings', form());
  expect((await ask(`GET listings/${id}`)).listing.attrs._street).toBe('شارع 9');
  me = people.buyer;
  const [listing] = await find('كاميرا فورية زرقاء');
  expect(listing).toMatchObject({ id, price: 3400, city: 'مدينة نصر', attrs: { brand: 'لايكا' } });
  expect(listing.attrs).not.toHaveProperty('_street');
  expect(listing.attrs).not.toHaveProperty('_mk');
  // The buyer is still the current visitor here, so the edit fails on ownership, though the form
  // itself is valid.
  expect(await ask(`PUT my/listings/${id}`, form())).toEqual({
    error: 'هذا الإعلان ليس لك.',
  });
});

// Each case breaks one field of a valid form. The last one names an upload that isn't a finished
// image of this seller, and the one before it is JSON that can't be parsed.
test.each([
  [{ sub: 'nothing' }, 'اختر القسم الفرعي.'],
  [{ price: '0' }, 'أدخل سعرًا صحيحًا.'],
  [{ city: '999999' }, 'اختر المدينة.'],
  [{ attrs: '{' }, 'تعذّر حفظ الإعلان. راجع بياناته وحاول مجددًا.'],
  [{ uploadedImages: '[1]' }, 'لم يكتمل رفع إحدى الصور. حاول مجددًا.'],
])('publishing a listing with %j is refused', async (change, error) => {
  expect(await ask('POST /api/listings', form(change))).toEqual({ error });
});

test('a listing with a link in its description is found only after its review', async () => {
  const title = 'حامل كاميرا ثلاثي نادر';
  const reply = await ask('POST /api/listings', form({ title, body: 'www.example.com' }));
  expect(reply.status).toBe('moderated');
  expect(await find(title)).not.toContainEqual(expect.objectContaining({ id: reply.id }));
  // A review takes two minutes, so three minutes later it is over.
  clock.now += 3 * 60_000;
  expect(await find(title)).toContainEqual(expect.objectContaining({ id: reply.id }));
});

test('editing a listing keeps its auction and contact setting, and can’t change the price during the auction', async () => {
  const auction = { auction: '1', auctionIncrement: '50', auctionHours: '72' };
  const { id } = await ask('POST /api/listings', form({ ...auction, contactMode: 'chat' }));
  // The price differs from the 3400 of the saved listing, which is refused before anything is
  // changed. The next edit sends 3400 again and passes.
  const dearer = await ask(`PUT my/listings/${id}`, form({ price: '5000' }));
  expect(dearer.error).toBe('لا يمكنك تغيير السعر أثناء المزاد.');
  // This form has no auction fields and no `contactMode`, so both attributes expected below must
  // come from the saved listing.
  await ask(`PUT my/listings/${id}`, form({ title: 'كاميرا بعنوان جديد' }));
  const { listing } = await ask(`GET listings/${id}`);
  expect(listing).toMatchObject({
    title: 'كاميرا بعنوان جديد',
    attrs: { _auction: '1', _contact: 'chat' },
  });
});

test('the price of a listing can be edited after an auction without bids', async () => {
  const auction = { auction: '1', auctionIncrement: '50', auctionHours: '24' };
  const { id } = await ask('POST /api/listings', form(auction));
  // One hour past the 24 hours of the auction, so it is no longer live and the new price is
  // accepted.
  clock.now += 25 * 60 * 60_000;
  await ask(`PUT my/listings/${id}`, form({ price: '2900' }));
  expect((await ask(`GET listings/${id}`)).listing.price).toBe(2900);
});

test('a listing shown only in another country is among its seller’s own listings', async () => {
  // With SA as the item's market, the place comes from `localCity` and `region`, and the form's
  // Egyptian city id isn't used.
  const visibility =
    '{"mode":"abroad","item":"SA","targets":[{"country":"SA"}],"fulfilment":"arrange"}';
  const place = { localCity: 'الرياض', region: 'الرياض' };
  const { id } = await ask('POST /api/listings', form({ visibility, ...place }));
  const { items } = await ask('GET my/listings?country=EG');
  expect(items).toContainEqual(expect.objectContaining({ id, market: 'SA' }));
});

test('a search finds an edited listing by its new title, and no longer by the old one', async () => {
  const { id } = await ask('POST /api/listings', form({ title: 'بوق نحاسي عتيق' }));
  const listing = expect.objectContaining({ id });
  expect(await find('بوق')).toContainEqual(listing);
  await ask(`PUT my/listings/${id}`, form({ title: 'منظار بحري عتيق' }));
  expect(await find('منظار')).toContainEqual(listing);
  expect(await find('بوق')).not.toContainEqual(listing);
});

test('a seller can show five listings a day in other countries, and any number at home', async () => {
  const visibility = '{"mode":"plus","targets":[{"country":"SA"}],"fulfilment":"arrange"}';
  const post = (change = {}) => ask('POST /api/listings', form(change));
  // Posted one after another, so each listing is counted before the next is checked.
  for (let posted = 0; posted < 5; posted++) await post({ visibility });
  expect((await post({ visibility })).error).toMatch(/^يمكنك عرض 5 إعلانات في دول أخرى/);
  expect((await post()).status).toBe('active');
  // Exactly one day later the earlier listings no longer count, since only those less than 24
  // hours old do.
  clock.now += 24 * 60 * 60_000;
  expect((await post({ visibility })).status).toBe('active');
});

test('only the owner sees the phone number of a listing that takes messages only', async () => {
  const { id } = await ask(
    'POST /api/listings',
    form({ contactMode: 'chat', phone: '01099887766' }),
  );
  const contact = async () => {
    const { phone, contact_mode } = (await ask(`GET listings/${id}`)).listing;
    return { phone, contact_mode };
  };
  expect(await contact()).toEqual({ phone: '01099887766', contact_mode: 'chat' });
  me = people.buyer;
  expect(await contact()).toEqual({ phone: null, contact_mode: 'chat' });
});

test('listings show the seller’s new phone number, unless they have their own', async () => {
  me = people.buyer;
  const { phone, password } = DEMO_ACCOUNTS.buyer;
  const listingIds = [];
  // The account's own number is saved as null and so follows the account. The other number is
  // saved with its listing and stays.
  for (const number of [phone, '01099887766']) {
    listingIds.push((await ask('POST /api/listings', form({ phone: number }))).id);
  }
  const change = { purpose: 'change', phone: '01055443322', password };
  await ask('POST account/phone', { ...change, action: 'send' });
  // The code is only in the text message, and the newest message is the last in `sms`.
  const code = /\d{6}/.exec(sms.at(-1)!)?.[0];
  await ask('POST account/phone', { ...change, action: 'confirm', code });
  me = people.guest;
  const numbers = listingIds.map(async (id) => (await ask(`GET listings/${id}`)).listing.phone);
  expect(await Promise.all(numbers)).toEqual(['01055443322', '01099887766']);
});

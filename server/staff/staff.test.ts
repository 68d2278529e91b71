/** @jest-environment node */
import type { AdminDocument } from '@/core/wire/staffPage';
import type { Support } from '@/core/wire/support';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';

type Who = 'buyer' | 'seller' | 'staff';

/**
 * The market reads this variable through a function each time it needs the time, so a test moves
 * the clock by adding to it.
 */
let now = Date.now();
let market = createMarketplace({ now: () => now });
let people = visitorsOf(market);

// Each test gets a new market, so decisions made in one don't reach the next. The visitors belong
// to a market and have to be made again with it. The clock isn't set back and keeps the time that
// earlier tests added.
beforeEach(() => {
  market = createMarketplace({ now: () => now });
  people = visitorsOf(market);
});

const ask = (person: Who, path: string, body?: object) => people[person].ask(path, body);

/**
 * The page's path is itself a query parameter, so it is encoded to keep its own slashes and
 * question marks apart from the outer address.
 */
const page = async (path: string) =>
  (await ask('staff', `admin-app/page?path=${encodeURIComponent(path)}`)).json as AdminDocument;
/**
 * Sends what a form on the page would send, with the action's name in act. Hidden fields such as
 * previous are not filled in, so a test has to pass them itself.
 */
const submit = (path: string, action: string, fields: object = {}) =>
  ask('staff', 'admin-app/page', { path, fields: { act: action, ...fields } });

/** The address of the queue's entry that contains these words. */
async function entryPath(queue: string, words: string): Promise<string> {
  // Only the waiting tab is searched, so this must run before the item is decided. The address
  // found remains valid afterwards. If nothing matches, reading href throws and the test fails.
  const card = (await page(queue)).nodes?.find((node) => JSON.stringify(node).includes(words));
  return (card as { href: string }).href;
}
const news = async (person: Who) => JSON.stringify((await ask(person, 'notifications')).json);

test('the staff area answers 404 to members who aren’t staff', async () => {
  // Each address is also asked for by the staff, which shows that the 404 depends on the person
  // and not on a wrong path.
  for (const path of ['admin-app/nav', 'admin-app/page?path=/admin', 'activations']) {
    expect((await ask('buyer', path)).status).toBe(404);
    expect((await ask('staff', path)).status).toBe(200);
  }
  // Submitting a form is a separate route from reading a page, so it is checked as well.
  expect(
    (await ask('buyer', 'admin-app/page', { path: '/admin/users/1', fields: {} })).status,
  ).toBe(404);
  const { sections } = (await ask('staff', 'admin-app/nav')).json as {
    sections: { href: string }[];
  };
  // Opens every section that the navigation offers, so a new section whose page fails is noticed
  // without a test of its own.
  for (const { href } of sections) expect((await page(href)).title).toBeTruthy();
});

// Each row names a way in which a listing can end and gives the function that does it. The same
// checks then run for both.
test.each([
  [
    'the staff have taken down',
    async (id: number) => {
      await ask('buyer', 'reports', { listing: id, reason: 'معلومات مضللة', body: '' });
      await submit(await entryPath('/admin/reports', 'كرسي'), 'uphold', { note: 'مقلد' });
    },
  ],
  ['was deleted', (id: number) => ask('seller', `PATCH my/listings/${id}`, { status: 'deleted' })],
])(
  'a listing that %s can’t be renewed from an old notification, and isn’t among the recently viewed',
  async (_, end) => {
    // The listing is old enough for its seller to have been sent a reminder to renew it.
    const [id] = market.publish('كرسي\nliving | 90 | المعادي | seller | 43d | chair blue |');
    // This visit puts the listing among the recently viewed. Without it the last check would hold
    // for any listing.
    await ask('buyer', `listings/${id}`);
    // The reminder is read while the listing is still up, because the test replays its action
    // after the listing has ended.
    const { items } = (await ask('seller', 'notifications')).json;
    const reminder = items.find(({ route }: { route: string }) => route === `/listing/${id}`);
    await end(id!);
    const renewal = { id: reminder.id, action: reminder.actions[0].id };
    expect((await ask('seller', 'notifications/action', renewal)).status).toBe(400);
    expect((await ask('buyer', `listings/${id}`)).status).toBe(404);
    const viewed = (await ask('buyer', 'recently-viewed')).json.items;
    expect(viewed).not.toContainEqual(expect.objectContaining({ id }));
  },
);

test('a listing taken down after a report is published again when its seller’s appeal is accepted', async () => {
  const [id] = market.publish('كرسي\nliving | 90 | المعادي | seller | 2h | chair blue |');
  await ask('buyer', 'reports', { listing: id, reason: 'معلومات مضللة', body: 'مكسور' });
  const reportPath = await entryPath('/admin/reports', 'كرسي');
  // Without a note the action is refused before anything is changed, so the report is still open
  // and can be dismissed on the next line.
  expect((await submit(reportPath, 'uphold')).status).toBe(400);
  expect((await submit(reportPath, 'dismiss')).status).toBe(200);
  const note = 'الصور لا تطابق';
  // A colleague's page is still open and doesn't know that the report was dismissed.
  expect((await submit(reportPath, 'uphold', { note })).status).toBe(409);
  // Naming the dismissal as the known outcome lets the staff change their mind. The following
  // dismissal names none and is refused, as the report is now upheld.
  expect((await submit(reportPath, 'uphold', { note, previous: 'dismissed' })).status).toBe(200);
  expect((await submit(reportPath, 'dismiss')).status).toBe(409);
  expect((await ask('buyer', `listings/${id}`)).status).toBe(404);
  // The staff still see the listing, to decide on the appeal.
  expect((await ask('staff', `listings/${id}`)).status).toBe(200);
  expect(await news('buyer')).toContain('راجعنا بلاغك واتخذنا إجراءً');
  expect(await news('seller')).toContain('الصور لا تطابق');

  // Loads the support page anew at each call, since the decision is compared before and after the
  // appeal.
  const loadSupport = async () => (await ask('seller', 'support')).json as Support;
  const decision = (await loadSupport()).decisions.find(({ title }) => title.includes('كرسي'))!;
  const appeal = { subject: 'اعتراض على الكرسي', body: 'هذه صوره', decision: decision.id };
  expect((await ask('seller', 'support', appeal)).status).toBe(200);
  // A decision can be appealed against once; the same appeal sent again is refused.
  expect((await ask('seller', 'support', appeal)).status).toBe(409);
  const ticketPath = await entryPath('/admin/tickets', 'اعتراض على الكرسي');
  await submit(ticketPath, 'answer', { answer: 'تفضل', verdict: 'lift' });
  // Sends no previous answer, so it is treated as a first reply that came too late, and its
  // verdict has no effect. The next request names the stored answer and is accepted as an edit.
  expect((await submit(ticketPath, 'answer', { answer: 'لا', verdict: 'keep' })).status).toBe(409);
  expect((await submit(ticketPath, 'answer', { answer: 'معك حق', previous: 'تفضل' })).status).toBe(
    200,
  );
  // The listing is back because of the first answer's verdict. The edit carried none and leaves it
  // published.
  expect((await ask('buyer', `listings/${id}`)).status).toBe(200);
  expect(
    (await loadSupport()).decisions.find(({ id }) => id === decision.id)?.appeal,
  ).toMatchObject({
    status: 'قُبل الاعتراض',
    reply: 'معك حق',
  });
});

test('accepting an identity request marks the member as verified and deletes the photos', async () => {
  // The request includes photos, so it is sent as form data and not as JSON.
  const form = new FormData();
  const fields = { fullName: 'سارة محمود علي', nationalId: '29001011234567', consent: 'yes' };
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  for (const name of ['front', 'back', 'selfie']) {
    form.append(name, new Blob([name], { type: 'image/png' }), 'a.png');
  }
  await ask('buyer', 'kyc', form);
  const requestPath = await entryPath('/admin/identities', 'سارة محمود علي');
  // Takes the first photo's address out of the page's JSON, up to the closing quote. If there is
  // none, the empty default makes the check for 200 fail.
  const [photo = ''] =
    /\/api\/m\/staff-files\/[^"]+/.exec(JSON.stringify(await page(requestPath))) ?? [];
  // Fetched without any sign-in, so the address alone opens the photo. That is why it has to
  // expire.
  const look = async () => (await market.fetch(new Request(`http://market${photo}`))).status;
  expect(await look()).toBe(200);
  // 31 minutes later the same address no longer works, although the request is still undecided and
  // the photo hasn't been deleted.
  now += 31 * 60_000;
  expect(await look()).toBe(404);

  expect((await submit(requestPath, 'accept')).status).toBe(200);
  expect((await submit(requestPath, 'reject', { reason: 'x' })).status).toBe(409);
  // The clock stands still between the decision and this check, so the exact time can be compared.
  expect((await ask('buyer', 'kyc')).json).toMatchObject({
    verifiedAt: new Date(now).toISOString(),
  });
  expect(JSON.stringify(await page(requestPath))).not.toContain('staff-files');
});

test('the money of a disputed purchase goes where the staff decide, or back to the buyer after the deadline', async () => {
  // The demo data already contains this disputed purchase, so the test doesn't have to create one.
  const purchasePath = await entryPath('/admin/purchases', 'باور بانك');
  await submit(purchasePath, 'decide', { whose: 'seller', note: 'يعمل كما وُصف' });
  expect((await submit(purchasePath, 'decide', { whose: 'buyer', note: 'x' })).status).toBe(409);
  // Three days exceed the two that the form mentions. The money must stay with the seller, as the
  // deadline applies only to undecided complaints.
  now += 3 * 86_400_000;
  expect(JSON.stringify(await page(purchasePath))).toContain('المبلغ للبائع');

  // The dispute in the first market is settled, so a new market is needed to see what happens when
  // nobody decides.
  market = createMarketplace({ now: () => now });
  people = visitorsOf(market);
  // The address is looked up before the deadline, because a refunded deal is no longer in the
  // waiting tab.
  const forgottenPath = await entryPath('/admin/purchases', 'باور بانك');
  now += 3 * 86_400_000;
  expect(JSON.stringify(await page(forgottenPath))).toContain('رُد المبلغ للمشتري');
});

test('a suspended account can’t sign in, and its listings and offers are hidden until it is restored', async () => {
  const { items } = (await ask('seller', 'my/listings')).json as {
    items: { id: number; status: string }[];
  };
  const { id } = items.find(({ status }) => status === 'active')!;
  const { listing } = (await ask('buyer', `listings/${id}`)).json;
  const userPath = `/admin/users/${listing.user_id}`;
  const login = async () => (await ask('seller', 'auth/login', DEMO_ACCOUNTS.seller)).status;
  // Counts the seller's offers as the buyer sees them. The slash is part of the comparison, so
  // that seller 2 isn't taken for the account at /admin/users/12.
  const countOffers = async () => {
    const { offers } = (await ask('buyer', 'studio')).json as { offers: { seller: number }[] };
    return offers.filter(({ seller }) => userPath.endsWith(`/${seller}`)).length;
  };
  const offerCount = await countOffers();
  // Makes sure that there are offers to hide; otherwise the later 0 would prove nothing.
  expect(offerCount).toBeGreaterThan(0);

  // This listing is active when the account is suspended, so it is recorded for restoring. It is
  // taken down for a report only afterwards, which is the case that restoring must leave alone.
  const [fake] = market.publish('ساعة\nwatches | 90 | المعادي | seller | 2h | chair blue |');
  await ask('buyer', 'reports', { listing: fake, reason: 'معلومات مضللة', body: '' });
  await submit(userPath, 'suspend', { reason: 'احتيال' });
  await submit(await entryPath('/admin/reports', 'ساعة'), 'uphold', { note: 'مقلدة' });
  // Two separate effects: a new sign-in is refused with 403, and the session that was already open
  // has ended, which gives 401.
  expect([await login(), (await ask('seller', 'me')).status]).toEqual([403, 401]);
  expect((await ask('buyer', `listings/${id}`)).status).toBe(404);
  expect(await countOffers()).toBe(0);
  await submit(userPath, 'restore');
  expect(await countOffers()).toBe(offerCount);
  expect([await login(), (await ask('buyer', `listings/${id}`)).status]).toEqual([200, 200]);
  // The listing that was taken down for a report stays down.
  expect((await ask('buyer', `listings/${fake}`)).status).toBe(404);
});

test('a code issued by the staff can be used to register, and no second one is issued while it is valid', async () => {
  const issue = (phone: string, purpose: string) =>
    ask('staff', 'activations', { action: 'issue', phone, purpose }).then(({ status }) => status);
  const phone = '01099887766';
  // No account has this number yet, so a code for a reset is refused while one for registering is
  // issued.
  expect(await issue(phone, 'reset')).toBe(409);
  expect(await issue(phone, 'register')).toBe(200);
  expect(await issue(phone, 'register')).toBe(409);
  // The code is used two hours after it was issued and must still be valid then.
  now += 2 * 3_600_000;
  const { items } = (await ask('staff', 'activations?filter=waiting')).json as {
    items: { id: number; phone: string; code: string; sms: string }[];
  };
  const activation = items.find((activation) => activation.phone === phone)!;
  // The message is part of a link and therefore encoded, so it is decoded before the code is
  // looked for.
  expect(decodeURIComponent(activation.sms)).toContain(activation.code);
  const account = { name: 'نور سامي', phone, password: 'tavrio-noor', confirm: 'tavrio-noor' };
  expect((await ask('buyer', 'auth/register', { ...account, otp: activation.code })).status).toBe(
    200,
  );
  // Once used, the entry names the new account and no longer reveals the code.
  expect((await ask('staff', 'activations?filter=used')).json.items).toContainEqual(
    expect.objectContaining({ id: activation.id, state: 'used', code: '', name: 'نور سامي' }),
  );
});

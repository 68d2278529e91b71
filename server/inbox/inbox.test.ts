/*
 * Drives a marketplace through its calls, as a buyer and as a seller, and checks which
 * notifications the two then see. A test opens its own marketplace with openMarket, causes an
 * event with ask or publish, and reads the outcome with page. The marketplace takes its time from
 * a clock that stands still until the test moves it, so quiet hours, price drops and morning
 * reports come due when the test says so. Order matters in the tests that read between two events,
 * because a later notification can join an earlier one and raise its count.
 */
import { readNotifications } from '@/core/wire/notification';
import { DAY, HOUR, MINUTE } from '@/lib/durations';
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/**
 * The start at noon is used by two tests: it lies within the quiet hours from 11:00 to 14:00, and
 * 20 hours later it is 08:00, the hour of the morning reports.
 */
async function openMarket({ busy = false } = {}) {
  // Months count from 0, so 2 is March. The constructor reads local time, as setHours does in
  // nextNewsAt.
  const clock = { now: new Date(2026, 2, 10, 12).getTime() };
  // The clock is passed as a function, so that a later change to clock.now reaches the
  // marketplace.
  const market = createMarketplace({ now: () => clock.now, busy });
  const { buyer, seller } = visitorsOf(market);
  // Returns just the JSON of the reply, so a refused call is recognised by its error text and
  // doesn't stop the test.
  const ask = async (visitor: Visitor, call: string, body?: object) =>
    (await visitor.ask(call, body)).json;
  const page = async (visitor: Visitor, query = '') =>
    readNotifications(await ask(visitor, `GET notifications?v=2&limit=30${query}`));
  // Needs the marketplace to start with at least one listing of the seller, as the first item is
  // read unchecked.
  const listingId = async () => (await ask(seller, 'GET my/listings')).items[0].id as number;
  return { market, clock, ask, buyer, seller, page, listingId };
}

// Follows one offer through reportOffers: the pending offer goes to the recipient, and the changed
// status goes back to the sender.
test('the seller is notified of an offer, and the buyer of the answer', async () => {
  const { ask, buyer, seller, page, listingId } = await openMarket();
  const { id } = await ask(buyer, 'POST conversations', { listing: await listingId() });
  // The fraction must survive into the title, which is checked for 900.25 below.
  await ask(buyer, `POST conversations/${id}`, { kind: 'offer', amount: 900.25 });
  const [offer] = (await page(seller)).items;
  expect(offer).toMatchObject({ priority: 1, route: `/chat/${id}`, tab: 'orders', push: true });

  const { messages } = await ask(seller, `GET conversations/${id}`);
  // The offer was sent last, so it's the last message of the conversation.
  await ask(seller, `POST offers/${messages.at(-1).id}`, { accept: true });
  // A currency label follows the amount, so the pattern ends at the space before it.
  expect((await page(buyer)).items[0]?.title).toMatch(/^قُبل عرضك: 900.25 /);
  // Opening the conversation has marked its notification as read.
  expect((await page(seller)).items.find(({ id }) => id === offer?.id)?.read).toBe(true);
});

// The seller both accepts and cancels, so both notifications go to the buyer.
test('cancelling a meeting notifies the other side', async () => {
  const { ask, buyer, seller, page, listingId } = await openMarket();
  const { id } = await ask(buyer, 'POST conversations', { listing: await listingId() });
  const time = '2030-01-02T10:00:00.000Z';
  const meeting = { kind: 'meeting', place: 'metro', name: 'محطة الدقي', at: time };
  await ask(buyer, `POST conversations/${id}/extras`, meeting);
  const message = (await ask(seller, `GET conversations/${id}`)).messages.at(-1).id;
  await ask(seller, `PATCH conversations/${id}/extras`, { message, accept: true });
  await ask(seller, `PATCH conversations/${id}/extras`, { message, cancel: true });
  // The newest comes first, even though the clock doesn't move between the two answers. The
  // comparison below puts them back in the order in which they happened.
  const [cancelled, accepted] = (await page(buyer)).items;
  expect([accepted?.title, cancelled?.title]).toEqual(['قُبل موعد اللقاء', 'أُلغي موعد اللقاء']);
  expect(cancelled).toMatchObject({ route: `/chat/${id}`, read: false });
});

// The steps build on each other: the pushes counted against the limit come from the earlier steps,
// and the mute uses the second comment's notification.
test('quiet hours silence push notifications, the daily limit stops them, and a muted listing causes no notifications', async () => {
  const { clock, ask, buyer, seller, page, listingId } = await openMarket();
  const listing = await listingId();
  // Comments, lets a minute pass, and returns the seller's newest notification.
  const comment = async () => {
    await ask(buyer, 'POST comments', { listing, body: 'جميل', rating: 5 });
    clock.now += MINUTE;
    return (await page(seller)).items[0]!;
  };
  expect(await comment()).toMatchObject({ push: true, silent: false });
  // Minutes of the day: 660 to 840, which includes the present time, a few minutes after 12:00.
  await ask(seller, 'PATCH notifications/settings', {
    quietEnabled: true,
    quietFrom: 11 * 60,
    quietTo: 14 * 60,
  });
  const second = await comment();
  expect(second).toMatchObject({ push: true, silent: true });
  // A favourite is silenced like a comment, so quiet hours aren't tied to one sort of event.
  await ask(buyer, `POST favorites/${listing}`);
  expect((await page(seller)).items[0]).toMatchObject({ icon: 'heart', push: true, silent: true });
  await comment();
  // The first two comments and the favourite were each seen with push true, which alone uses up a
  // limit of 3.
  await ask(seller, 'PATCH notifications/settings', { dailyCap: 3 });
  expect(await comment()).toMatchObject({ push: false });
  // The subject of a comment's notification is its listing, so this mutes the listing and not the
  // whole kind.
  await ask(seller, 'POST notifications/mute', { id: second.id, scope: 'target' });
  // The count is compared because the newest item proves nothing here: without a new notification
  // it would be the previous one.
  const before = (await page(seller)).counts?.all;
  await comment();
  expect((await page(seller)).counts?.all).toBe(before);
});

// Both listings come from one seller and so share a subject. The second joins the first
// notification, whose route is then replaced by the one from whenMerged.
test('a notification about one new listing opens it, and one about several opens the seller’s page', async () => {
  const { market, ask, buyer, seller, page } = await openMarket();
  const { user } = await ask(seller, 'GET me');
  await ask(buyer, 'PATCH stores', { seller: user.id, following: true });
  // The first line is the title, and the second field below it is the price. Publishing returns
  // the new ids, of which there is one here.
  const publish = () =>
    market.publish('مصباح\nliving | 950 | سموحة | seller | 0h | chair blue |')[0];
  const newest = async () => (await page(buyer)).items[0];
  const id = publish();
  expect(await newest()).toMatchObject({ count: 1, route: `/listing/${id}` });
  publish();
  expect(await newest()).toMatchObject({ count: 2, route: `/seller?id=${user.id}` });
});

/**
 * The title has two words, so that searches for one of them and for both find the listing.
 */
const lampText = (price: number) =>
  `مصباح نحاسي\nliving | ${price} | سموحة | seller | 0h | chair blue |`;

// The columns are the watcher's target, the floor of the price drop, and whether the watcher is
// told. A drop of 30% from 950 would give 665, so the floor decides the new price. With a target
// of 900, a price of 900 is reported and 901 isn't.
test.each([
  ['without a target reports any price drop', null, 940, true],
  ['reports a price that reaches its target', 900, 900, true],
  ['ignores a price that is still above its target', 900, 901, false],
])('a price watch %s', async (_, target, floor, isTold) => {
  const { market, clock, ask, buyer, seller, page } = await openMarket();
  const [listing] = market.publish(lampText(950));
  await ask(buyer, 'POST price-watch', { listing, on: true, target });
  const priceDrop = { pct: 30, days: 1, floor };
  await ask(seller, `PUT listings/${listing}/options`, { priceDrop });
  // The drop is set to one day, so it's due after this step.
  clock.now += DAY;
  // In the last case this is some other notification. The buyer must have one, or reading its
  // title would fail.
  const { title, body } = (await page(buyer)).items[0]!;
  expect([title, body].includes('انخفض سعر إعلان تنتظره')).toBe(isTold);
});

// The title of a saved search is its frequency here, so a notification shows which search caused
// it.
test('a saved search reports new listings at once or in the morning, as chosen', async () => {
  const { market, clock, ask, buyer, seller, page } = await openMarket();
  const save = (visitor: Visitor, frequency: string) =>
    ask(visitor, 'POST saved-searches', { title: frequency, query: { q: 'مصباح' }, frequency });
  await save(buyer, 'instant');
  await save(buyer, 'daily');
  await save(seller, 'instant');
  // Accepts both forms of the title, for one listing and for several, and leaves out unrelated
  // notifications.
  const matchTitles = async (visitor = buyer) =>
    (await page(visitor)).items
      .map(({ title }) => title)
      .filter((title) => /تطابق|يطابق/.test(title));
  // The daily search matches too, but keeps the listing for the morning, so one title is expected.
  market.publish(lampText(950));
  expect(await matchTitles()).toEqual(['إعلان جديد يطابق «instant»']);
  // Sellers aren't notified of their own listings.
  expect(await matchTitles(seller)).toEqual([]);
  // The second lamp joins the first notification and makes its count 2. The chair doesn't contain
  // the word searched for, so it adds nothing.
  market.publish(lampText(800));
  market.publish('كرسي\nliving | 90 | المعادي | seller | 0h | chair blue |');
  expect(await matchTitles()).toEqual(['إعلانات جديدة تطابق «instant» (2)']);
  // From 12:00 this leads to exactly 08:00 on the next day, when the daily search is due. It then
  // reports both lamps that it has collected.
  clock.now += 20 * HOUR;
  expect(await matchTitles()).toContain('إعلانات جديدة تطابق «daily» (2)');
  // Another morning passes without new listings. Nothing is waiting to be reported, so the same
  // two titles remain.
  clock.now += DAY;
  expect(await matchTitles()).toHaveLength(2);
});

// Six searches are made, one more than are kept, so the first must be gone. The list is expected
// with the latest search first.
test('the last five searches are saved automatically and report new listings', async () => {
  const { market, ask, buyer, page } = await openMarket();
  const searches = ['مصباح', 'منطاد', 'سندان', 'مصباح نحاسي', 'منجنيق', 'بوصلة'];
  for (const q of searches) {
    expect(await ask(buyer, 'POST search-intents', { country: 'EG', q })).toEqual({
      watching: true,
    });
  }
  const { items } = await ask(buyer, 'GET saved-searches');
  expect(items.map(({ title }: { title: string }) => title)).toEqual(
    searches.slice(1).toReversed(),
  );
  // This word was the third of the six searches, so it's among those kept. The title of the
  // notification shows that the search text serves as its name.
  market.publish('سندان\nliving | 900 | سموحة | seller | 0h | chair blue |');
  expect((await page(buyer)).items[0]?.title).toBe('إعلان جديد يطابق «سندان»');
});

// The lamp at 950 fits all three searches, including the one with a maximum of 5000. Without the
// set of reported listings in reportMatches, each search would report it.
test('a new listing that fits several automatically saved searches is reported once', async () => {
  const { market, ask, buyer, page } = await openMarket();
  for (const query of [{ q: 'مصباح' }, { q: 'مصباح نحاسي' }, { q: 'مصباح', max: 5000 }]) {
    await ask(buyer, 'POST search-intents', { country: 'EG', ...query });
  }
  market.publish(lampText(950));
  const matches = (await page(buyer)).items.filter(({ title }) => /يطابق/.test(title));
  expect(matches).toHaveLength(1);
});

// Checks a block in both directions: first the buyer blocks the seller and loses sight of them,
// then the seller blocks the buyer, who can no longer comment.
test('a blocked member disappears from all lists, and can’t comment on the listings of whoever blocked them', async () => {
  const { market, ask, buyer, seller, page, listingId } = await openMarket();
  const [{ user: me }, { user: sellerAccount }] = [
    await ask(buyer, 'GET me'),
    await ask(seller, 'GET me'),
  ];
  const [id] = market.publish(lampText(950));
  // These steps fill the lists before the block: the follow, the favourite and the opened listing
  // each leave a trace in one of them.
  await ask(buyer, 'PATCH stores', { seller: sellerAccount.id, following: true });
  await ask(buyer, `POST favorites/${id}`);
  await ask(buyer, `listings/${id}`);
  // Published after the follow, so that the buyer is notified of it.
  market.publish(lampText(900));
  const lists = {
    feed: 'feed?anchor=9e15',
    search: `listings?q=${encodeURIComponent('مصباح نحاسي')}`,
    stories: 'stories',
    'seller page': `seller?id=${sellerAccount.id}`,
    saved: 'favorites',
    seen: 'recently-viewed',
    notices: 'notifications',
  };
  // Returns the names of the lists that mention the lamp or the seller. A failed comparison then
  // tells which list is wrong.
  const showing = async () => {
    const names: string[] = [];
    for (const [name, path] of Object.entries(lists)) {
      const reply = JSON.stringify((await ask(buyer, path)).items);
      if (reply.includes('مصباح نحاسي') || reply.includes(sellerAccount.name)) names.push(name);
    }
    return names;
  };
  // Without this check, the empty result after the block could just mean that the lists had been
  // empty before.
  expect(await showing()).toEqual(Object.keys(lists));
  await ask(buyer, 'POST block', { user: sellerAccount.id });
  expect(await showing()).toEqual([]);
  // The same call a second time lifts the block. The lists fill again, so blocking hides entries
  // and doesn't delete them.
  await ask(buyer, 'POST block', { user: sellerAccount.id });
  expect(await showing()).toEqual(Object.keys(lists));

  const listing = await listingId();
  const comment = { listing, body: 'لا تشتروا منه', rating: 1 };
  // This comment is sent before the block and accepted, so there's something that the block must
  // hide afterwards.
  await ask(buyer, 'POST comments', comment);
  await ask(seller, 'POST block', { user: me.id });
  expect(await ask(buyer, 'POST comments', comment)).toEqual({
    error: 'لا يمكنك التعليق على هذا الإعلان.',
  });
  const { comments } = (await ask(seller, `listings/${listing}`)).listing;
  // The whole reply is searched as text, so the comment may not turn up in any field of it.
  expect(JSON.stringify(comments)).not.toContain(comment.body);
  expect(JSON.stringify(await page(seller))).not.toContain(comment.body);
});

// Three lamps are published, but the count ends at 2: the one published during the mute is never
// added.
test('following a muted seller again ends the mute', async () => {
  const { market, ask, buyer, seller, page } = await openMarket();
  const { user } = await ask(seller, 'GET me');
  const follow = (following: boolean) => ask(buyer, 'PATCH stores', { seller: user.id, following });
  const noticeAfterPublishing = async () => {
    market.publish('مصباح\nliving | 950 | سموحة | seller | 0h | chair blue |');
    return (await page(buyer)).items[0]!;
  };
  await follow(true);
  const { id } = await noticeAfterPublishing();
  await ask(buyer, 'POST notifications/mute', { id, scope: 'target' });
  // The newest notification is still the first one, unchanged by the second lamp.
  expect((await noticeAfterPublishing()).count).toBe(1);
  await follow(false);
  await follow(true);
  expect((await noticeAfterPublishing()).count).toBe(2);
});

// The favourite arrives between the two reads. No id may occur twice, and both pages together must
// hold as many notifications as the first one counted, which was before the favourite.
test('the second page of notifications continues the first, even if a new one has arrived', async () => {
  const { ask, buyer, seller, page, listingId } = await openMarket();
  const first = await page(seller, '&limit=10');
  await ask(buyer, `POST favorites/${await listingId()}`);
  const second = await page(seller, `&cursor=${first.nextCursor}`);
  const ids = [...first.items, ...second.items].map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  expect(ids.length).toBe(first.counts?.all);
});

test('in a busy marketplace, simulated people cause notifications', async () => {
  const { clock, seller, page } = await openMarket({ busy: true });
  // Unread chats are listed apart from notifications, so both are added up.
  const count = async () => {
    const { counts, chat = [] } = await page(seller);
    return (counts?.all ?? 0) + chat.length;
  };
  const before = await count();
  // The page is read after every minute, so the marketplace gets a request at each step and not
  // just after a jump of ten minutes.
  for (let minute = 0; minute < 10; minute++) {
    clock.now += MINUTE;
    await page(seller);
  }
  expect(await count()).toBeGreaterThan(before + 2);
});

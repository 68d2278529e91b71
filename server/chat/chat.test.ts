/** @jest-environment node */
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

type Ask = Visitor['ask'];

/** The demo buyer asks the demo seller about one of their listings. */
async function startChat(now = () => Date.now()) {
  // Each test gets its own marketplace, so changes in one can't reach another.
  const market = createMarketplace({ now });
  const { guest, buyer, seller } = visitorsOf(market);
  const listing = (await seller.ask('GET my/listings?country=EG')).json.items[0].id;
  // The body becomes the chat's first message, so the chat is never empty in the tests that start
  // here.
  const { id } = (await buyer.ask('POST conversations', { listing, body: 'متاح؟' })).json;
  return { guest, buyer, seller, listing, chat: `conversations/${id}` };
}

/**
 * Loading a chat also marks it as read for whoever asks, so it matters whose ask is passed.
 */
const newestMessage = async (ask: Ask, chat: string) =>
  (await ask(`GET ${chat}`)).json.messages.at(-1);

test('only the other side can answer an offer or a meeting, and only once', async () => {
  const { buyer, seller, chat } = await startChat();
  await buyer.ask(`POST ${chat}`, { kind: 'offer', amount: 900 });
  const offerCall = `POST offers/${(await newestMessage(seller.ask, chat)).id}`;
  // The sender's own offer is answered like an unknown one, with 404. A meeting differs: there the
  // wrong side gets 403.
  expect((await buyer.ask(offerCall, { accept: true })).status).toBe(404);
  expect((await seller.ask(offerCall, { accept: false })).status).toBe(200);
  // The offer is no longer pending after the rejection, so the second answer is refused and the
  // status below stays rejected.
  expect((await seller.ask(offerCall, { accept: true })).status).toBe(409);
  expect((await newestMessage(buyer.ask, chat)).status).toBe('rejected');

  const [time, alternative] = ['2030-01-02T10:00:00.000Z', '2030-01-03T10:00:00.000Z'];
  const meeting = { kind: 'meeting', place: 'metro', name: 'محطة الدقي', at: time, alternative };
  // Only the name differs from the valid meeting sent next, so the 400 must come from the name.
  expect((await buyer.ask(`POST ${chat}/extras`, { ...meeting, name: 'ab' })).status).toBe(400);
  await buyer.ask(`POST ${chat}/extras`, meeting);
  // Both sides send this same answer below, so the different statuses depend only on who sends it.
  const answer = {
    message: (await newestMessage(seller.ask, chat)).id,
    accept: true,
    alternative: true,
  };
  expect((await buyer.ask(`PATCH ${chat}/extras`, answer)).status).toBe(403);
  expect((await seller.ask(`PATCH ${chat}/extras`, answer)).status).toBe(200);
  // Accepting the alternative replaces the meeting's own time, which was a day earlier.
  expect((await newestMessage(buyer.ask, chat)).meta).toMatchObject({
    status: 'accepted',
    at: alternative,
  });
  // Here the buyer, who may not accept their own suggestion, cancels it, even though it has
  // already been accepted.
  await buyer.ask(`PATCH ${chat}/extras`, { message: answer.message, cancel: true });
  expect((await newestMessage(seller.ask, chat)).meta.status).toBe('cancelled');
});

test('a suggested meeting can be accepted until its time has come, and after that at its alternative time', async () => {
  // The marketplace reads the time through a function, so assigning to now moves its clock without
  // waiting.
  const clock = { now: Date.parse('2030-01-01T10:00:00.000Z') };
  const { buyer, seller, chat } = await startChat(() => clock.now);
  const [time, alternative] = ['2030-01-02T10:00:00.000Z', '2030-01-03T10:00:00.000Z'];
  const meeting = { kind: 'meeting', place: 'metro', name: 'محطة الدقي', at: time, alternative };
  await buyer.ask(`POST ${chat}/extras`, meeting);
  const message = (await newestMessage(seller.ask, chat)).id;
  // The extra fields let the same call accept either the first time or the alternative.
  const accept = async (fields = {}) =>
    (await seller.ask(`PATCH ${chat}/extras`, { message, accept: true, ...fields })).status;
  // Sets the clock to the exact start, which pins the boundary: a meeting that begins now can no
  // longer be accepted.
  clock.now = Date.parse(time);
  expect(await accept()).toBe(409);
  // The refused answer must leave the meeting open, or the alternative could not be accepted
  // afterwards.
  expect((await newestMessage(seller.ask, chat)).meta).toMatchObject({
    status: 'proposed',
    at: time,
  });
  // The clock still stands at 2 January, so the alternative on 3 January lies ahead.
  expect(await accept({ alternative: true })).toBe(200);
});

test('guests can’t open a photo from a conversation', async () => {
  const { guest, buyer, seller, chat } = await startChat();
  const form = new FormData();
  form.append('file', new Blob(['x'], { type: 'image/png' }), 'photo.png');
  await buyer.ask(`POST ${chat}/image`, form);
  // The message carries the photo's address, which both visitors then request directly.
  const photo = (await newestMessage(seller.ask, chat)).image_uri;
  // The seller's success shows that the address works, so the guest's 401 is about access and not
  // a missing photo.
  expect((await seller.send(photo)).headers.get('content-type')).toBe('image/png');
  expect((await guest.send(photo)).status).toBe(401);
});

test('a conversation’s stream reports changes to both sides, and typing to the other side only', async () => {
  const { buyer, seller, listing, chat } = await startChat();
  const openStream = async (side: typeof buyer) => {
    const reader = (await side.send(`GET ${chat}/stream`)).body!.getReader();
    // Takes one chunk as one event and keeps its first line, which holds the event's name.
    const next = async () => new TextDecoder().decode((await reader.read()).value).split('\n')[0];
    // Drops the first chunk. Waiting for it also makes sure that the stream is running before the
    // test causes any events.
    await next();
    return { next, close: () => reader.cancel() };
  };
  // Both streams must be open before the actions below, since the test expects their events in
  // order.
  const [atBuyer, atSeller] = [await openStream(buyer), await openStream(seller)];
  await buyer.ask(`POST ${chat}/typing`, {});
  await seller.ask(`PATCH my/listings/${listing}`, { status: 'reserved' });
  expect(await atSeller.next()).toBe('event: typing');
  expect(await atSeller.next()).toBe('event: update');
  // The buyer's first event is already the update, which proves that their own typing was not
  // reported back to them.
  expect(await atBuyer.next()).toBe('event: update');
  expect(await newestMessage(buyer.ask, chat)).toMatchObject({ kind: 'system' });
  // Ends both streams so that neither outlives the test.
  await Promise.all([atBuyer.close(), atSeller.close()]);
});

test('for a member who isn’t signed in, the marketplace reads messages and answers open offers', async () => {
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  const { ask } = visitorsOf(market).buyer;
  const chat = `conversations/${(await ask('GET conversations')).json.items[0].id}`;
  const { price } = (await ask(`GET ${chat}`)).json.conv;
  // Offers 97% of the price, rounded to a whole amount: 970 for a price of 1000.
  await ask(`POST ${chat}`, { kind: 'offer', amount: Math.round(price * 0.97) });
  await ask(`POST ${chat}`, { kind: 'text', body: 'إيه رأيك؟' });
  // Moves the clock on by five seconds, so that the answers are due when the chat is loaded next.
  time += 5000;
  // Expects a single message after the buyer's two. The offer is answered through its status, the
  // question by a message.
  const [offer, question, answer] = (await ask(`GET ${chat}`)).json.messages.slice(-3);
  expect(offer.status).toBe('accepted');
  expect(question.read_at).not.toBeNull();
  expect(answer.sender_id).not.toBe(question.sender_id);
});

test('a deleted account reads no messages and sends no automatic reply', async () => {
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  // The roles are swapped: the demo buyer owns the listing here, and the demo seller asks about
  // it.
  const { buyer: owner, seller: customer } = visitorsOf(market);
  const [listing] = market.publish('كرسي\nliving | 700 | سموحة | buyer | 2h | chair blue |');
  const { id } = await customer.call('conversations', { listing });
  // Enabled before the account is deleted, so that the silence can only come from the deletion.
  await owner.call('PUT auto-reply', { enabled: true, text: 'أرد عليك مساءً.' });
  await owner.call('DELETE me');
  await customer.call(`conversations/${id}`, { kind: 'text', body: 'متاح؟' });
  time += 5000;
  const { messages } = await customer.call(`conversations/${id}`);
  // The whole list is compared, so any reply at all would fail the test, as would a read time.
  expect(messages).toEqual([expect.objectContaining({ body: 'متاح؟', read_at: null })]);
});

test.each([
  ['a chair', '1000', 'تم بيع هذا الإعلان.'],
  ['a gift', '0', 'تم إهداء هذا الإعلان.'],
])('buyers who were told that %s is gone are told when it is back', async (_what, price, text) => {
  const market = createMarketplace();
  const { buyer, seller, staff } = visitorsOf(market);
  const free = price === '0' ? 'free' : '';
  const [listing] = market.publish(
    `كرسي\nliving | ${price} | سموحة | seller | 2h | chair blue | ${free}`,
  );
  const mark = (status: string) => seller.call(`PATCH my/listings/${listing}`, { status });
  // Opens the chat without a first message, so the list holds only what the marketplace itself has
  // written. A second call has to find the same chat again.
  const messagesOf = async ({ call }: Visitor) => {
    const { id } = await call('conversations', { listing });
    return (await call(`conversations/${id}`)).messages.map(({ body }: { body: string }) => body);
  };
  // The buyer's chat must exist before the sale for the buyer to be told of it.
  await messagesOf(buyer);
  await mark('sold');
  // Staff open their chat only after the sale. They were never told that the item is gone, so they
  // must not hear that it is back.
  await messagesOf(staff);
  await mark('active');
  // Repeated on purpose: a listing that is already active must not be announced twice.
  await mark('active');
  expect(await messagesOf(buyer)).toEqual([text, 'أعاد البائع نشر الإعلان، وهو متاح من جديد.']);
  expect(await messagesOf(staff)).toEqual([]);
});

// One dinar less is about 94% of this small price and is turned down, and the answer names the
// full 18 as the last word.
test.each([
  [17, 'rejected', 'العرض قليل شوية. آخر كلام 18 د.ك.'],
  [18, 'accepted', 'تمام، العرض مقبول. نتفق على مكان وميعاد التسليم؟'],
])('for a price of 18 dinars, an offer of %d is %s', async (amount, status, answer) => {
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  const { buyer } = visitorsOf(market);
  // A listing in Kuwait, so the answer gives its price in dinars.
  const [listing] = market.publish('كرسي\nliving | 18 | مدينة الكويت | bader | 2h | chair blue |');
  const { id } = await buyer.call('conversations', { listing });
  await buyer.call(`conversations/${id}`, { kind: 'offer', amount });
  time += 5000;
  const [offer, reply] = (await buyer.call(`conversations/${id}`)).messages;
  expect([offer.status, reply.body]).toEqual([status, answer]);
});

/** @jest-environment node */
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { HOUR } from '@/lib/durations';
import { openSpecialists as open } from '@/testing/specialists';

import { idOfPerson } from '../../seed/people';

const BIKE = 'دراجة جبلية ترينكس';
const SOFA = 'كنبة ركنة مودرن';

/**
 * Amounts are sent as typed, here with a comma between thousands. 1.5 × 1,250.50 is 1,875.75,
 * which the first test expects as 187,575 hundredths.
 */
const PRICE = { quantity: '1.5', unitPrice: '1,250.50', label: 'تفصيل' };
/**
 * The answers that go with each kind of request. The keys are also the kinds that between()
 * accepts.
 */
const VALUES = {
  rental: { use: 'رحلة', pickup: 'المعادي' },
  custom: { design: 'ركنة', material: 'كتان', acceptance: 'المقاس مضبوط' },
};

/** A request from the buyer to the seller, and functions to read it and to take its steps. */
async function between(
  kind: keyof typeof VALUES,
  titleStart: string,
  time?: [from: number, to: number],
) {
  const market = await open();
  const { buyer, seller, now } = market;
  // Counts from the clock at the moment of the call, so the same number of hours means a later
  // time once a test has moved the clock on.
  const inHours = (hours: number) => new Date(now() + hours * HOUR).toISOString();
  const listing = (await buyer.see()).listings.find(({ title }) =>
    title.startsWith(titleStart),
  )!.id;
  // The extra fields are spread last, so a test can replace the times or add wait and keep the
  // rest.
  const ask = (person: typeof buyer, fields: object = {}) =>
    person.act('journey.request', {
      listing,
      kind,
      quantity: '1',
      values: VALUES[kind],
      ...(time && { start: inHours(time[0]), end: inHours(time[1]) }),
      ...fields,
    });
  // The new request is expected at the head of the list. Its id is kept, because later requests
  // would take that position.
  const { id } = (await ask(buyer)).journeys.requests[0]!;
  const seen = async (person: typeof buyer) =>
    (await person.see()).journeys.requests.find((request) => request.id === id)!;
  const step = async (
    person: typeof buyer,
    verb: string,
    fields: object = {},
  ): Promise<JourneyRequest> => {
    // Reads the latest revision before each step, so that a refusal is about the status or the
    // fields and not about an outdated view. A test that wants an outdated revision has to call
    // act itself.
    const { revision } = await seen(person);
    await person.act(`journey.${verb}`, { id, revision, note: 'تمام', ...fields });
    return seen(person);
  };
  const quote = () =>
    step(seller, 'quote', { lines: [PRICE], currency: 'EGP', terms: '', expires: inHours(24) });
  return { ...market, id, listing, inHours, ask, seen, step, quote };
}

test('a custom order needs an approved sample, and each step is open to one side only', async () => {
  const { buyer, seller, step, seen, quote, id, inHours } = await between('custom', SOFA);
  const NOT_NOW = 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.';

  await expect(step(buyer, 'quote')).rejects.toThrow(NOT_NOW);
  // The comma in "12,5" doesn't separate thousands, so the price is refused and not read as 12.5
  // or 125. The comma in "1,250.50" is accepted.
  const wrong = { lines: [{ ...PRICE, unitPrice: '12,5' }], currency: 'EGP', expires: inHours(24) };
  await expect(step(seller, 'quote', wrong)).rejects.toThrow('اكتب سعر الوحدة بالأرقام');
  const { quote: firstQuote } = await quote();
  expect(firstQuote).toMatchObject({
    lines: [{ quantity: 1.5, unitPrice: 125_050 }],
    total: 187_575,
  });

  await expect(step(seller, 'accept')).rejects.toThrow(NOT_NOW);
  // Read before the buyer accepts. Accepting changes the request, so the cancellation below
  // arrives with an outdated revision.
  const { revision } = await seen(buyer);
  await step(buyer, 'accept');
  // A step is refused if the request has changed since the member saw it.
  await expect(buyer.act('journey.cancel', { id, revision, note: 'لا' })).rejects.toThrow('تغيّر');

  // The request is accepted, but a custom order can't start yet: the seller has to describe a
  // sample, and the buyer has to approve it. A note of spaces counts as no description.
  await expect(step(seller, 'start')).rejects.toThrow(NOT_NOW);
  await expect(step(seller, 'proof', { note: ' ' })).rejects.toThrow('صف النموذج');
  await step(seller, 'proof');
  await expect(step(seller, 'approve')).rejects.toThrow(NOT_NOW);
  await step(buyer, 'approve');
  await step(seller, 'start');
  await step(seller, 'deliver');
  await step(buyer, 'revise');
  // The seller opened this dispute, so its own attempt to resolve it fails and the buyer's
  // succeeds. The work can then be delivered again, and the note of that last delivery is the one
  // that stays.
  await step(seller, 'dispute');
  await expect(step(seller, 'resolve')).rejects.toThrow(NOT_NOW);
  await step(buyer, 'resolve');
  await step(seller, 'deliver', { note: 'سُلّمت في البيت' });
  expect(await step(buyer, 'complete')).toMatchObject({
    status: 'completed',
    delivery: 'سُلّمت في البيت',
  });
  await expect(step(buyer, 'cancel')).rejects.toThrow(NOT_NOW);
});

test('ratings of a service are hidden until both sides have written one, then the client’s is public', async () => {
  const { buyer, seller, step, seen, quote } = await between('rental', BIKE, [30, 34]);
  await quote();
  await step(buyer, 'accept');
  await step(seller, 'start');
  await step(seller, 'deliver');
  // The work has been delivered, but the buyer hasn't completed the request yet, so it is too
  // early for a rating.
  await expect(step(buyer, 'rate', { stars: 5 })).rejects.toThrow('التقييم غير متاح');
  await step(buyer, 'complete');
  await expect(step(buyer, 'rate', { stars: 6 })).rejects.toThrow('من 1 إلى 5');
  await step(buyer, 'rate', { stars: 4, note: 'دراجة مريحة' });
  // Reads the seller's profile as the app would, to check what is public separately from what the
  // two sides see in the request.
  const publicReviews = async () => {
    const profile = await buyer.send(`/api/m/seller?id=${idOfPerson('seller')}`);
    return (await profile.json()).serviceReviews.map(({ body }: { body: string }) => body);
  };
  expect(await publicReviews()).not.toContain('دراجة مريحة');
  expect((await seen(seller)).reviews).toEqual([]);
  const both = await step(seller, 'rate', { stars: 5, note: '' });
  // The buyer's 4 stars come first because that rating was written first. The seller's rating is
  // what makes both visible.
  expect(both.reviews.map(({ stars }) => stars)).toEqual([4, 5]);
  expect(await publicReviews()).toContain('دراجة مريحة');

  // A correction doesn't only change the request: it also opens a support ticket, and the
  // correction carries the id of that ticket.
  const corrected = await step(buyer, 'reviewCorrection', { stars: 5, reason: 'ضغطت خطأ' });
  const tickets = await (await buyer.send('/api/m/support')).json();
  expect(tickets.items[0]).toMatchObject({ id: corrected.corrections[0]!.ticket });
});

test('a place that becomes free is held for 15 minutes for a client on the waiting list, and is never booked twice', async () => {
  const { buyer, seller, ask, step, seen, quote, listing, inHours, pass } = await between(
    'rental',
    BIKE,
    [30, 34],
  );
  // A request takes a place only once both sides have agreed.
  const rival = (await ask(buyer)).journeys.requests[0]!;
  await quote();
  await step(buyer, 'accept');
  await expect(ask(buyer)).rejects.toThrow('هذا الموعد ممتلئ');
  // 33 to 36 shares one hour with the booked 30 to 34, so it is refused. 34 to 36 begins just as
  // the other ends, so both fit in one place.
  await expect(ask(buyer, { start: inHours(33), end: inHours(36) })).rejects.toThrow('ممتلئ');
  await ask(buyer, { start: inHours(34), end: inHours(36) });
  const waiting = (await ask(buyer, { wait: true })).journeys.requests[0]!;
  expect(waiting.status).toBe('waitlisted');

  // Sends the revision from the object it is given, so it works only while that request hasn't
  // changed since it was read.
  const sendQuote = (request: JourneyRequest) =>
    seller.act('journey.quote', {
      id: request.id,
      revision: request.revision,
      lines: [PRICE],
      currency: 'EGP',
      expires: inHours(24),
    });
  const find = async (request: JourneyRequest) =>
    (await buyer.see()).journeys.requests.find(({ id }) => id === request.id)!;
  await sendQuote(waiting);
  // A quote doesn't move a request off the waiting list. It matters later, when the hold runs out
  // and the request becomes an ordinary quoted one.
  expect((await find(waiting)).status).toBe('waitlisted');
  await sendQuote(rival);
  // Looks up the request again, because the quote has changed its revision since it was created.
  const accept = async (request: JourneyRequest) =>
    buyer.act('journey.accept', { id: request.id, revision: (await find(request)).revision });
  await expect(accept(rival)).rejects.toThrow('ممتلئ');

  await step(buyer, 'cancel');
  expect(await find(waiting)).toMatchObject({ status: 'slot_offered', holdUntil: inHours(0.25) });
  // The held place counts as taken, so the rival can't accept although the first booking is
  // cancelled.
  await expect(accept(rival)).rejects.toThrow('ممتلئ');
  // A quarter of an hour is exactly the length of the hold, so it has ended at this moment. The
  // place then goes to whoever accepts first, here the rival, and the client who waited is
  // refused.
  pass(HOUR / 4);
  expect((await find(waiting)).status).toBe('quoted');
  await accept(rival);
  await expect(accept(waiting)).rejects.toThrow('ممتلئ');

  const { revision } = (await seller.see()).journeys.settings.find(
    (entry) => entry.listing === listing,
  )!;
  const closed = { listing, revision, start: inHours(50), end: inHours(60) };
  await expect(buyer.act('journey.block', closed)).rejects.toThrow('هذا الإعلان ليس لك.');
  await seller.act('journey.block', closed);
  // Closed times are not the same as full ones: asking to wait doesn't help, because no place will
  // become free.
  const closedTime = { start: inHours(55), end: inHours(56), wait: true };
  await expect(ask(buyer, closedTime)).rejects.toThrow('غير متاح في هذه الفترة');
  expect((await seen(buyer)).status).toBe('cancelled');
});

test('simulated service providers take their steps of a request by themselves', async () => {
  const { buyer, pass } = await open({ busy: true });
  const { listings } = await buyer.see();
  const listing = listings.find(({ title }) => title.startsWith('تصميم هوية'))!.id;
  const values = { brief: 'لوجو', software: 'لا يهم', license: 'تجاري', acceptance: 'واضح' };
  const fields = { listing, kind: 'digital', quantity: '1', values };
  await buyer.act('journey.request', fields);
  // Lets an hour pass so that the provider can act, then reads the request again.
  const answer = async () => {
    pass(HOUR);
    return (await buyer.see()).journeys.requests[0]!;
  };
  const statuses: string[] = [];
  for (const verb of ['accept', 'approve', 'complete', 'rate']) {
    let request = await answer();
    // After the approval the provider needs two turns, one to start and one to deliver. If the
    // first has only made the request active, another hour brings it to review.
    if (request.status === 'active') request = await answer();
    statuses.push(request.status);
    await buyer.act(`journey.${verb}`, { id: request.id, revision: request.revision, stars: 5 });
  }
  expect(statuses).toEqual(['quoted', 'proof', 'review', 'completed']);
  // The buyer's rating was the last step in the loop, so the second review is the provider's reply
  // to it.
  expect((await answer()).reviews).toHaveLength(2);
});

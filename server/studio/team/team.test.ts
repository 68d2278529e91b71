/** @jest-environment node */
import { readStudio, type StudioState } from '@/core/wire/studio/document';
import { inDays } from '@/lib/dates';
import { quoteTerms } from '@/studio/cart/quoteTerms';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS } from '../../marketplace';
import { idOfPerson } from '../../seed/people';

/**
 * The visitors who send requests in these tests; other people, such as amr and karim, appear only
 * by their ids.
 */
type Who = 'buyer' | 'seller' | 'staff';

/** A new marketplace. `state` and `refusal` send an action; they return the document or the error. */
function open() {
  const people = visitorsOf(createMarketplace());
  // The action is spread in last, so a field of the same name can't replace it. Without an action
  // the document is just read.
  const ask = async (person: Who, action?: string, fields: object = {}) =>
    (await people[person].ask('studio', action ? { ...fields, action } : undefined)).json;

  return {
    refusal: async (...request: Parameters<typeof ask>) => (await ask(...request)).error,
    async state(...request: Parameters<typeof ask>): Promise<StudioState> {
      const reply = await ask(...request);
      // The request is part of the comparison, so a failure shows which step was refused and why.
      expect([request, reply.error]).toEqual([request, undefined]);
      return readStudio(reply);
    },
  };
}

const COMPANY = String(idOfPerson('seller'));
const HEADSET = 'wh-1000xm5-1';

// The allowed names must stand in the order of the keys in requests, because the lists are
// compared in order.
test.each([
  ['manager', ['answer', 'assign', 'price', 'run', 'ship']],
  ['sales', ['answer', 'ship']],
  ['inventory', ['price']],
  ['finance', []],
  ['recruiter', []],
])('the actions that a company’s member with the role "%s" can do are %j', async (role, may) => {
  const { state, refusal } = open();
  // The ids come from the seller's document, since the buyer doesn't see the company's thread
  // before joining.
  const shop = await state('seller');
  const thread = shop.operations.threads.find(({ buyer }) => buyer === idOfPerson('amr'))!;
  const order = shop.orders.find(
    ({ seller, status }) => status === 'held' && seller === idOfPerson('seller'),
  )!;
  const offer = shop.inventory.find(({ id }) => id === 'cfi-2000-1')!;
  const branch = { name: 'طنطا', address: 'شارع البحر، طنطا', area: 'الغربية', radius: 20 };
  const requests: Record<string, [action: string, fields: object]> = {
    answer: ['ops.message', { id: thread.id, body: 'نعم، الترقية متاحة.' }],
    assign: ['ops.assign', { id: thread.id, user: idOfPerson('karim') }],
    price: ['offer.save', { ...offer, price: offer.price - 100 }],
    run: ['company.branch', { ...branch, id: COMPANY }],
    ship: ['order.ship', { id: order.id }],
  };
  // Really sends each request, one after the other, as the buyer. Any error counts as not allowed.
  const allowed = async () => {
    const accepted: string[] = [];
    for (const [name, request] of Object.entries(requests)) {
      if (!(await refusal('buyer', ...request))) accepted.push(name);
    }
    return accepted;
  };

  // The buyer can do nothing before joining, so what is accepted later comes from the role. As all
  // five are refused, the order is also still unshipped for the next round.
  expect(await allowed()).toEqual([]);
  await state('seller', 'company.invite', { id: COMPANY, phone: DEMO_ACCOUNTS.buyer.phone, role });
  // Picks by company, as the buyer may hold other invitations.
  const [invitation] = (await state('buyer')).invitations.filter(
    ({ company }) => company === COMPANY,
  );
  const joined = await state('buyer', 'company.accept', { id: COMPANY, invite: invitation!.id });
  // Seeing the company's threads goes with the right to answer them: manager and sales do, the
  // others don't.
  expect(joined.operations.threads.some(({ id }) => id === thread.id)).toBe(may.includes('answer'));
  expect(await allowed()).toEqual(may);

  await state('seller', 'company.revoke', { id: COMPANY, user: idOfPerson('buyer') });
  // Revoking takes effect at once, even for requests that worked a moment ago.
  expect(await allowed()).toEqual([]);
});

test('a price agreed with a store applies only to the agreed quantity and to one order', async () => {
  const { state, refusal } = open();
  const checkout = {
    method: 'shipping',
    carrier: 'standard',
    address: 'مدينة نصر، شارع مكرم عبيد 12',
    governorate: 'cairo',
    consent: true,
  };
  // Sets the quantity in the cart before asking for the quote, so each call stands on its own,
  // also after an order.
  const quoteFor = async (quantity: number) => {
    await state('buyer', 'cart.set', { offer: HEADSET, quantity });
    return state('buyer', 'checkout.quote', checkout);
  };
  const unitPrice = async (quantity: number) => (await quoteFor(quantity)).quote[0]!.lines[0]!.unit;
  // Measured before any deal exists, as the price to compare with later.
  const usualPrice = await unitPrice(2);

  const { operations } = await state('buyer', 'ops.thread', { offer: HEADSET });
  const { id } = operations.threads[0]!;
  const terms = { id, price: 1_350_000, quantity: '2', delivery: 'استلام', expires: inDays(1) };
  // Only the seller's side may set the terms, though the buyer started the thread.
  expect(await refusal('buyer', 'ops.deal', terms)).toBe('البائع يحدد تفاصيل الصفقة.');
  expect(await refusal('seller', 'ops.deal', { ...terms, price: null })).toBe(
    'قيمة رقمية غير صالحة.',
  );
  await state('seller', 'ops.deal', terms);
  // The seller's terms alone change nothing; the buyer has to confirm them first.
  expect(await unitPrice(2)).toBe(usualPrice);
  await state('buyer', 'ops.confirm', { id, kind: 'deal' });
  // The deal is for 2, so a single unit still costs the usual 1,490,000.
  expect(await unitPrice(1)).toBe(1_490_000);
  const { quote, cart } = await quoteFor(2);
  expect(cart[0]).toMatchObject({ ownPrice: 1_350_000 });
  expect(quote[0]!.lines[0]!.unit).toBe(1_350_000);

  // The agreed price applies to one order, and again if that is cancelled.
  const expected = { expectedTerms: quoteTerms(quote), expectedTotal: quote[0]!.total };
  const { orders } = await state('buyer', 'checkout', { ...checkout, ...expected });
  // The order has used up the deal, so the same quantity is back at the usual price.
  expect(await unitPrice(2)).toBe(usualPrice);
  // Takes the order just placed to be the last in the document.
  await state('buyer', 'order.cancel', { id: orders.at(-1)!.id });
  expect(await unitPrice(2)).toBe(1_350_000);
});

test('a special price applies only to members who keep the offer in a list', async () => {
  const { state } = open();
  const special = { offer: HEADSET, price: 1_400_000, expires: inDays(2) };
  await state('seller', 'ops.favorites.offer', special);
  const deals = async () =>
    (await state('buyer')).operations.deals.filter(({ offer }) => offer === HEADSET);
  // The price exists, but the buyer keeps the headset in no list yet.
  expect(await deals()).toEqual([]);
  // The list is made after the seller set the price, which shows that lists are checked on
  // reading, not when the price is set.
  await state('buyer', 'hub.collection', { name: 'سماعات', offers: [HEADSET] });
  expect(await deals()).toEqual([{ offer: HEADSET, price: 1_400_000 }]);
});

test('only the staff can decide a complaint, and the buyer can appeal against the decision', async () => {
  const { state, refusal } = open();
  const { orders } = await state('buyer');
  const orderId = orders.find(({ lines }) => lines[0]!.offer === 'sm-r510-1')!.id;
  const [opened] = (await state('buyer', 'ops.case', { order: orderId, reason: 'العلبة مفتوحة.' }))
    .operations.cases;
  const { id } = opened!;
  // A second complaint about the same order has to wait while the first is open.
  expect(await refusal('buyer', 'ops.case', { order: orderId, reason: 'مرة أخرى' })).toBe(
    'توجد مراجعة مفتوحة لهذا الطلب.',
  );
  const ruling = { id, status: 'decided', decision: 'يُستبدل المنتج.' };
  expect(await refusal('seller', 'ops.case.review', ruling)).toBe('المراجعة للمسؤول المخوّل فقط.');
  // There is nothing to appeal against until the staff have decided.
  expect(await refusal('buyer', 'ops.case.appeal', { id, reason: 'لا' })).toBe(
    'الاستئناف متاح بعد قرار لقضيتك.',
  );
  await state('staff', 'ops.case.review', ruling);
  const after = await state('buyer', 'ops.case.appeal', { id, reason: 'أريد استرداد المبلغ.' });
  // The history must have exactly three entries; the empty object accepts any first one. After a
  // single decision the second entry still shows the status label, and the ruling itself is in the
  // decision field.
  expect(after.operations.cases.find((complaint) => complaint.id === id)).toMatchObject({
    status: 'appeal',
    decision: 'يُستبدل المنتج.',
    history: [{}, { body: 'صدر قرار' }, { body: 'أريد استرداد المبلغ.' }],
  });
});

/** @jest-environment node */
import type { StudioState } from '@/core/wire/studio/document';
import { DAY } from '@/lib/durations';
import { shopper, visitorsOf } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS } from '../../marketplace';

/**
 * The clock starts at the real time and then moves only through `pass`. `inDays` counts from the
 * clock's current position, so the same call gives a later date after `pass`.
 */
async function open() {
  let now = Date.now();
  const people = visitorsOf(createMarketplace({ now: () => now }));
  return {
    buyer: shopper(people.buyer),
    seller: shopper(people.seller),
    pass: (ms: number) => void (now += ms),
    inDays: (days: number) => new Date(now + days * DAY).toISOString(),
  };
}

/**
 * Amounts are in minor units, with the separator before the last two digits: `20_000_00` is
 * 20,000.00.
 */
const REQUEST = {
  title: 'كراسي لقاعة',
  kind: 'purchase',
  description: 'قابلة للطي',
  quantity: '40',
  budget: 20_000_00,
  currency: 'EGP',
};

test('an awarded quote becomes a contract, and each step of its stages is open to one side only', async () => {
  const { buyer, seller, inDays, pass } = await open();
  const afterRequest = await buyer.act('hub.request', { ...REQUEST, deadline: inDays(2) });
  const request = afterRequest.hub.requests[0]!.id;
  // The two stages add up to exactly the quote's total: 900050 + 900050 = 1800100.
  const stages = [
    { title: 'نصف الكمية', amount: 9000_50 },
    { title: 'الباقي', amount: 9000_50 },
  ];
  const quote = { request, total: 18_001_00, days: '7', details: 'بالتوصيل', stages };

  // Only the total is changed, to 1, so it no longer equals the sum of the stages.
  await expect(seller.act('hub.quote', { ...quote, total: 1, expires: inDays(1) })).rejects.toThrow(
    'مجموع مراحل التسليم يجب أن يساوي قيمة العرض.',
  );
  await seller.act('hub.quote', { ...quote, expires: inDays(1) });
  // The same quote is refused while the first is still valid, which makes its expiry the reason
  // the later one is accepted.
  await expect(seller.act('hub.quote', { ...quote, expires: inDays(1) })).rejects.toThrow(
    'لديك عرض قائم لهذا الطلب.',
  );
  // After a day and a half, the quote that was valid for one day has expired, but the request's
  // deadline of two days hasn't passed.
  pass(1.5 * DAY);
  // The first quote has expired, so the supplier can send another one.
  const { hub } = await seller.act('hub.quote', { ...quote, expires: inDays(3) });
  // The quotes are listed in the order they were sent, so the expired one comes first.
  const [expired, valid] = hub.quotes
    .filter((item) => item.request === request)
    .map(({ id }) => id);
  const award = { request, quote: valid, consent: true };
  // Each refusal changes one thing about a valid award: the quote, the consent, or the member who
  // makes it.
  await expect(buyer.act('hub.award', { ...award, quote: expired })).rejects.toThrow('غير صالح');
  await expect(buyer.act('hub.award', { ...award, consent: false })).rejects.toThrow('وافق');
  await expect(seller.act('hub.award', award)).rejects.toThrow('لا يمكنك ترسية هذا الطلب.');

  const contractOf = ({ hub: { contracts } }: StudioState) => contracts[0]!;
  const { id } = contractOf(await buyer.act('hub.award', award));
  // Returns the arguments for `act`, and `as const` keeps them a tuple so that they can be spread
  // into the call. Index 1 is the second stage, so the first should stay untouched.
  const step = (status: string, extras = {}) =>
    ['hub.milestone', { id, index: 1, status, ...extras }] as const;
  const onlySupplier = 'المورد يرسل مرحلة غير معتمدة فقط.';
  const onlyClient = 'العميل يراجع مرحلة مسلّمة فقط.';
  // A pending stage can't be moved by the client at all: they can neither submit it nor approve it
  // before it is delivered.
  await expect(buyer.act(...step('submitted'))).rejects.toThrow(onlySupplier);
  await expect(buyer.act(...step('approved'))).rejects.toThrow(onlyClient);
  await seller.act(...step('submitted', { evidence: 'وصلت' }));
  // The supplier can't approve their own delivery.
  await expect(seller.act(...step('approved'))).rejects.toThrow(onlyClient);
  await buyer.act(...step('disputed', { note: 'ينقص كرسيان' }));
  await seller.act(...step('submitted', { evidence: 'اكتملت' }));
  // The evidence is that of the second submission, and the approval has cleared the note of the
  // dispute. The first stage is still pending.
  expect(contractOf(await buyer.act(...step('approved'))).stages).toEqual([
    { title: 'نصف الكمية', amount: 9000_50, status: 'pending', evidence: '', note: '' },
    { title: 'الباقي', amount: 9000_50, status: 'approved', evidence: 'اكتملت', note: '' },
  ]);
  // Approval is final for the supplier: the stage can't be submitted again.
  await expect(seller.act(...step('submitted'))).rejects.toThrow(onlySupplier);
});

test('a company’s task is visible to its managers and to the assigned member while they work there', async () => {
  const { buyer, seller, inDays } = await open();
  // The buyer's user id is read from the member list of their own company, since assigning a task
  // needs the id.
  const buyerId = (await buyer.studio()).companies[0]!.members.find(
    ({ name }) => name === 'سارة محمود',
  )!.user;
  const company = (await seller.studio()).companies.find(
    ({ name }) => name === 'فؤاد للإلكترونيات',
  )!.id;
  const task = { title: 'عدّ الصناديق', due: inDays(1), company, assignee: String(buyerId) };
  // The buyer doesn't work at the seller's company yet. The same task is accepted below, after
  // they join.
  await expect(seller.act('hub.task', task)).rejects.toThrow('اختر موظفًا نشطًا من الشركة نفسها.');

  await seller.act('company.invite', {
    id: company,
    phone: DEMO_ACCOUNTS.buyer.phone,
    role: 'sales',
  });
  const { invitations } = await buyer.studio();
  const invite = invitations.find((invitation) => invitation.company === company)!.id;
  await buyer.act('company.accept', { id: company, invite });
  // The `sales` role lets the buyer be given a task but not create one for the company.
  await expect(buyer.act('hub.task', task)).rejects.toThrow('للمالك أو المدير');

  const taskIn = ({ hub }: StudioState) => hub.tasks.find(({ title }) => title === task.title);
  const { id } = taskIn(await seller.act('hub.task', task))!;
  // The assigned member sees the task, marked as one they can't manage. Tasks without a company
  // are left out of the comparison.
  expect((await buyer.studio()).hub.tasks.filter((hubTask) => hubTask.company)).toEqual([
    expect.objectContaining({ id, canManage: false }),
  ]);
  const change = { id, title: 'لا شيء', due: inDays(2) };
  await expect(buyer.act('hub.task.update', change)).rejects.toThrow('للمالك أو المدير');
  await expect(buyer.act('hub.task.archive', { id, archived: true })).rejects.toThrow('للمالك');
  // With an id, `hub.task` changes whether an existing task is done. The assigned member may do
  // this, although they can't edit or archive it.
  expect(taskIn(await buyer.act('hub.task', { id, done: true }))?.done).toBe(true);

  await seller.act('company.revoke', { id: company, user: buyerId });
  // Leaving the company hides the task, and the next call gets the same answer as for one that
  // doesn't exist, though the member is still its assignee.
  expect(taskIn(await buyer.studio())).toBeUndefined();
  await expect(buyer.act('hub.task', { id, done: false })).rejects.toThrow('المهمة غير موجودة.');
});

test('a trial auction is won only at the reserve price, which bidders can’t see', async () => {
  const { buyer, seller, inDays, pass } = await open();
  // In minor units: it starts at 100.00, rises by at least 10.00, and isn't sold below 300.00.
  const item = { offer: 'ryzen-5-7600-1', start: 100_00, reserve: 300_00, increment: 10_00 };
  const afterStart = await seller.act('hub.auction', { ...item, ends: inDays(1) });
  const { id } = afterStart.hub.auctions[0]!;
  await expect(seller.act('hub.auction', { ...item, ends: inDays(1) })).rejects.toThrow(
    'مزاد قائم',
  );
  const bid = { id, amount: 100_00, consent: true };
  // An owner can't bid on their own auction. They get the general answer that it isn't available.
  await expect(seller.act('hub.bid', bid)).rejects.toThrow('المزاد غير متاح.');
  await expect(buyer.act('hub.bid', { ...bid, consent: false })).rejects.toThrow('غير ملزمة');
  // One minor unit below the starting price is too little, and the message names the lowest
  // accepted bid.
  await expect(buyer.act('hub.bid', { ...bid, amount: 99_99 })).rejects.toThrow('100 EGP');
  // Searches the whole hub document as text, so the field would be found wherever it was nested.
  expect(JSON.stringify((await buyer.act('hub.bid', bid)).hub)).not.toContain('reserve');
  // The bidder already leads, so this is refused, although 400.00 would have reached the reserve.
  // The highest bid stays at 100.00.
  await expect(buyer.act('hub.bid', { ...bid, amount: 400_00 })).rejects.toThrow('أعلى عرض');
  await expect(seller.act('hub.auction.cancel', { id })).rejects.toThrow('عليه عروض');

  pass(2 * DAY);
  // After the end time has passed, reading the studio is enough to see the auction settled. 100.00
  // is below the reserve of 300.00, so nobody wins.
  const { auctions } = (await buyer.studio()).hub;
  expect(auctions.find((auction) => auction.id === id)).toMatchObject({ status: 'closed' });
  // Another auction, already in the marketplace when it opened, shows the other outcome: it ends
  // with a winner.
  expect(auctions.find(({ title }) => title === 'سماعات أذن لاسلكية')).toMatchObject({
    status: 'awarded',
    winner: expect.any(Number),
  });
});

test('a buyer who watches an offer is notified once when it reaches the target price, and once when it is back in stock', async () => {
  const { buyer, seller } = await open();
  const offer = (await seller.studio()).inventory.find(({ id }) => id === 'ryzen-5-7600-1')!;
  // Each save starts again from the offer as it was first read, so a change from an earlier call
  // is lost unless it is repeated.
  const set = (changes: object) => seller.act('offer.save', { ...offer, ...changes });
  // Keeps the notices that mention this offer, so unrelated ones don't affect the comparison.
  const news = async () =>
    (await buyer.studio()).hub.notices
      .filter(({ body }) => body.includes(offer.title))
      .map(({ title }) => title);

  await buyer.act('hub.watch', { offer: offer.id, target: 9000_00 });
  await set({ price: 9500_00 });
  // The new price of 9,500.00 is still above the target of 9,000.00.
  expect(await news()).toEqual([]);
  await set({ price: 8900_00 });
  await set({ price: 8800_00 });
  // 8,900.00 reaches the target and sends the notice. The further drop to 8,800.00 sends none, as
  // the price was already below the target.
  expect(await news()).toEqual(['انخفض السعر']);
  // The price is repeated because `set` would otherwise restore the original one, and the change
  // of price would get mixed up with the change of stock.
  await set({ price: 8800_00, stock: 0 });
  await set({ price: 8800_00, stock: 3 });
  // Running out sends nothing; only the return to stock does.
  expect(await news()).toEqual(['انخفض السعر', 'عاد المنتج إلى المخزون']);

  const { hub } = await buyer.act('hub.read');
  expect(hub.notices.every(({ read }) => read)).toBe(true);
  const unwatched = await buyer.act('hub.watch', { offer: offer.id, enabled: false, target: 0 });
  expect(unwatched.hub.watches).not.toContainEqual({ offer: offer.id });
});

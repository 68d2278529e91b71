/** @jest-environment node */
import { readListingsPage } from '@/core/wire/listing';
import type { StudioState } from '@/core/wire/studio/document';
import { DAY } from '@/lib/durations';
import { quoteTerms } from '@/studio/cart/quoteTerms';
import { shopper, visitorsOf, type Shopper } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/**
 * Only the test about orders uses this offer; the campaign it checks against is already in the
 * marketplace when it opens.
 */
const LAPTOP = 'ideapad-slim-3-1';

/**
 * The clock stands still until `pass` moves it on, so days and periods in a test are exact.
 * `shopper` wraps each visitor with the helpers the tests call: `act`, `call` and `studio`.
 */
async function open() {
  let now = Date.parse('2026-03-01T09:00:00Z');
  const people = visitorsOf(createMarketplace({ now: () => now }));
  return {
    buyer: shopper(people.buyer),
    seller: shopper(people.seller),
    staff: shopper(people.staff),
    pass: (ms: number) => void (now += ms),
    // Counts from the clock's time when it is called, not from the start of the test. `period(9)`
    // ends exactly nine days after that moment.
    period: (days: number) => ({
      starts: new Date(now).toISOString(),
      ends: new Date(now + days * DAY).toISOString(),
    }),
  };
}

/**
 * Has no `governorate`: the first test sets one with `cart.options`, and the others add it to each
 * request.
 */
const ORDER = {
  carrier: 'standard',
  address: 'مدينة نصر، شارع مكرم عبيد 12',
  method: 'shipping',
  coupon: '',
  consent: true,
};

test('an active bundle discounts only the complete sets in the cart', async () => {
  const { buyer, seller } = await open();
  await buyer.act('cart.options', { governorate: 'cairo' });
  const { growth } = await buyer.studio();
  const bundle = growth.publicBundles.find(({ title }) => title === 'عدة الطالب')!;
  // Asks for a new quote on every call, so it shows what the current cart and the bundle's current
  // state lead to.
  const discount = async () => {
    const { quote } = await buyer.act('checkout.quote', ORDER);
    return { discount: quote[0]!.discount, bundle: quote[0]!.bundle };
  };

  const { cart } = await buyer.act('growth.bundle.cart', { id: bundle.id });
  // `toMatchObject` also compares the length of arrays, so the cart must hold exactly the bundle's
  // offers, in the same order and quantities.
  expect(cart).toMatchObject(bundle.offers.map(({ id, quantity }) => ({ offer: id, quantity })));
  const { quote } = await buyer.act('checkout.quote', ORDER);
  // Taken while the cart holds exactly one set. It isn't worked out again later, so it stays the
  // price of one set when more goods are added.
  const goodsTotal = quote[0]!.lines.reduce((sum, { total }) => sum + total, 0);
  // The bundle takes 6 percent off, rounded down to a whole minor unit: 1,999 would give 119.94,
  // so 119.
  expect(await discount()).toEqual({ discount: Math.floor(goodsTotal * 0.06), bundle: bundle.id });

  // The extra power bank isn't part of a whole bundle.
  await buyer.act('cart.set', { offer: 'a1647-2', quantity: 2 });
  // Had the second power bank been discounted too, this would be more than 6 percent of one set.
  expect((await discount()).discount).toBe(Math.floor(goodsTotal * 0.06));

  // The buyer can use the bundle but doesn't manage it, so the attempt is refused and the bundle
  // stays active for the next step.
  await expect(buyer.act('growth.bundle.pause', { id: bundle.id, active: false })).rejects.toThrow(
    'الحزمة غير متاحة.',
  );
  await seller.act('growth.bundle.pause', { id: bundle.id, active: false });
  // The cart still holds the goods. The discount goes because the quote looks at the bundle again.
  expect(await discount()).toEqual({ discount: 0, bundle: undefined });
});

test('a set keeps its price if some of its goods are also in a smaller bundle', async () => {
  const { buyer, seller, period } = await open();
  const { looks } = (await buyer.studio()).commerce!;
  const { id, offers, price } = looks.find(({ title }) => /1440p/.test(title))!;
  // These two offers are part of the look as well as of the new 1 percent bundle, so both could
  // set the price of the same cart.
  const someOffers = offers.slice(0, 2);
  await seller.act('growth.bundle.save', {
    title: 'نواة',
    percent: 1,
    offers: someOffers,
    ...period(9),
  });
  await buyer.act('cart.look', { id });
  const { quote } = await buyer.act('checkout.quote', { ...ORDER, governorate: 'cairo' });
  const { total, shipping, commerce } = quote[0]!;
  // Without shipping, the total must be the look's own price, and the quote must name the look. If
  // the small bundle had taken the two offers first, the rest would no longer make up a whole set.
  expect([total - shipping, commerce?.look]).toEqual([price, id]);
});

test('a campaign appears in searches, pays for each visitor once a day, and stops when its budget is used up', async () => {
  const { buyer, seller, staff, pass, period } = await open();
  const offer = 'rtx-4070-1';
  const fields = { title: 'كروت الشاشة', offer, ...period(30), consent: true };
  // Only the two budgets differ between calls, so a refusal can come only from them.
  const save = (budget: number, dailyBudget: number) =>
    seller.act('growth.campaign.save', { ...fields, budget, dailyBudget });
  await expect(save(5, 5)).rejects.toThrow('أدخل رقمًا صحيحًا ضمن الحدود.');
  // The seller already has another campaign, so taking the first one relies on new campaigns being
  // put at the front of the list.
  const [campaign] = (await save(30, 10)).growth.campaigns;

  // Goes through the public search as a buyer and keeps only the items promoted by this campaign.
  // The offer's ordinary result, if there is one, doesn't count.
  const promoted = async () =>
    readListingsPage(
      await buyer.call(`listings?q=${encodeURIComponent('كارت شاشة')}`),
    ).items.filter(({ promotion }) => promotion === campaign!.id);
  expect(await promoted()).toMatchObject([{ catalogOffer: offer }]);

  let visitCount = 0;
  // Each event gets a new id and trace. Repeated visits therefore can't be dropped as copies of
  // one event, and only the rule of one paid visit per person and day can hold them back.
  const visit = (person: Shopper) => {
    const event = { id: `v${++visitCount}`, trace: `t${visitCount}`, target: offer, kind: 'view' };
    return person.call('events', { events: [{ ...event, campaign: campaign!.id }] });
  };
  const outcome = async () => {
    const { growth } = await seller.studio();
    const { spent, metrics } = growth.campaigns.find(({ id }) => id === campaign!.id)!;
    return [spent, metrics.views];
  };
  // The seller's own visit neither costs anything nor counts as a view.
  await visit(seller);
  expect(await outcome()).toEqual([0, 0]);
  await visit(buyer);
  await visit(buyer);
  // Two visits by the same buyer on one day make one paid view. It costs 10, which is the whole
  // daily budget.
  expect(await outcome()).toEqual([10, 1]);
  // The day's budget is used up: the offer isn't promoted any more, and visits cost nothing.
  expect(await promoted()).toEqual([]);
  // The staff member hasn't visited before, so only the used-up budget can keep this visit free.
  await visit(staff);
  expect(await outcome()).toEqual([10, 1]);

  // From 10 spent, the first two days bring it to 20 and 30. On the third day the total budget of
  // 30 is gone, so that visit adds nothing, although the campaign's 30 days aren't over.
  for (const _ of [1, 2, 3]) {
    pass(DAY);
    await visit(buyer);
  }
  expect(await outcome()).toEqual([30, 3]);
});

test('an order counts for a campaign if the buyer opened the offer through it in the week before', async () => {
  const { buyer, seller, pass } = await open();
  const laptopCampaign = ({ growth }: StudioState) =>
    growth.campaigns.find(({ title }) => title === 'لابتوب الطلبة')!;
  // Kept as the starting point, since the campaign may already have orders. `buy` returns the
  // number added since then, not the result of its own purchase alone.
  const campaign = laptopCampaign(await seller.studio());
  const buy = async () => {
    await buyer.act('cart.set', { offer: LAPTOP, quantity: 1 });
    const { quote } = await buyer.act('checkout.quote', { ...ORDER, governorate: 'cairo' });
    // Checkout is sent the terms and the total of the quote just received, so the order is placed
    // on what the buyer was shown.
    const expected = { expectedTerms: quoteTerms(quote), expectedTotal: quote[0]!.total };
    await buyer.act('checkout', { ...ORDER, ...expected, governorate: 'cairo' });
    return laptopCampaign(await seller.studio()).metrics.orders - campaign.metrics.orders;
  };
  const event = { id: 'v', trace: 't', target: LAPTOP, kind: 'view', campaign: campaign.id };
  await buyer.call('events', { events: [event] });
  expect(await buy()).toBe(1);
  pass(8 * DAY);
  // The visit is now eight days old. The second order goes through but isn't counted; if it were,
  // this would be 2.
  expect(await buy()).toBe(1);
});

test('only the staff can verify a company, and not if its request has changed since they opened it', async () => {
  const { seller, staff } = await open();
  const companyIn = ({ companies }: StudioState) =>
    companies.find(({ name }) => /فؤاد/.test(name))!;
  const { id, verification } = companyIn(await seller.studio());
  // Starts from the company's current verification details, so only the evidence and the consent
  // are new.
  const request = {
    ...verification,
    evidence: 'سجل تجاري 48213 القاهرة، وتفويض مجلس الإدارة 12/2026',
    id,
    consent: true,
  };
  // An address at another domain than the company's is refused, and `toThrow` looks only for the
  // word for "domain" in the message.
  const foreign = { ...request, email: 'karim@mail.example' };
  await expect(seller.act('company.verification.request', foreign)).rejects.toThrow('نطاق');
  const afterRequest = await seller.act('company.verification.request', request);
  expect(companyIn(afterRequest).verification).toMatchObject({ status: 'pending', reason: '' });
  // The seller gets an empty queue even though their own request is now waiting in it.
  expect(afterRequest).toMatchObject({ canReviewVerification: false, verificationQueue: [] });

  const { verificationQueue } = await staff.studio();
  // The time of the request serves as its version: a decision has to send back the one the
  // reviewer saw.
  const { requestedAt } = verificationQueue.find((company) => company.id === id)!.verification!;
  const decision = {
    id,
    requestedAt,
    approve: true,
    reason: 'طابقنا السجل والنطاق.',
    domainChecked: true,
    authorityChecked: true,
  };
  // `change` replaces single fields of a valid decision, so each refusal below has one cause.
  const review = (reviewer: Shopper, change = {}) =>
    reviewer.act('company.verification.review', { ...decision, ...change });
  await expect(review(seller)).rejects.toThrow('لفريق تافريو فقط');
  await expect(review(staff, { requestedAt: 'earlier' })).rejects.toThrow('تغيّر هذا الطلب');
  await expect(review(staff, { authorityChecked: undefined })).rejects.toThrow('قبل الاعتماد');
  // The same decision is accepted without changes, which also shows that the refused attempts left
  // the request waiting.
  await review(staff);
  expect(companyIn(await seller.studio()).verification).toMatchObject({ status: 'verified' });
});

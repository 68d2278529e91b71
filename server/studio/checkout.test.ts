/** @jest-environment node */
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { readShopper } from '@/core/wire/shopper';
import type { StudioState } from '@/core/wire/studio/document';
import { DAY } from '@/lib/durations';
import { quoteTerms } from '@/studio/cart/quoteTerms';
import { shopper, visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';

/**
 * The fields that a quote and its order have in common. The tests send them with both, and add
 * what `asQuoted` takes from the quote to the order.
 */
const CHECKOUT = {
  carrier: 'standard',
  address: 'مدينة نصر، شارع مكرم عبيد 12',
  method: 'shipping',
  coupon: '',
  consent: true,
};

/**
 * Gives each test a marketplace of its own whose clock stands still until `pass` moves it. Buyer
 * and seller are visitors of the same marketplace, so what one does shows up in the other's
 * studio.
 */
async function open() {
  let now = Date.parse('2026-03-01T09:00:00Z');
  // The marketplace gets a function, not a number, so it sees each later change of `now`.
  const people = visitorsOf(createMarketplace({ now: () => now }));
  // Both people draw from one counter, so two actions share a request id only where a test passes
  // one itself.
  let requestCount = 0;

  const person = (visitor: Visitor) => {
    const { call, studio, act } = shopper(visitor);
    return {
      call,
      studio,
      /** A repeated request has the same `requestId`. */
      act: (action: string, fields: object = {}, requestId = `r${++requestCount}`) =>
        act(action, { ...fields, requestId }),
    };
  };
  const buyer = person(people.buyer);
  // Only the buyer gets a governorate here; where the seller does the shopping, the test sets it.
  await buyer.act('cart.options', { governorate: 'cairo' });
  return {
    buyer,
    seller: person(people.seller),
    pass: (ms: number) => void (now += ms),
  };
}

/**
 * What the buyer agrees to: the terms and the sum over all sellers. Quotes of 441,000 and
 * 1,974,500 give an expected total of 2,415,500.
 */
const asQuoted = ({ quote }: StudioState) => ({
  expectedTerms: quoteTerms(quote),
  expectedTotal: quote.reduce((sum, { total }) => sum + total, 0),
});
const stockOf = ({ offers }: StudioState, id: string) =>
  offers.find((offer) => offer.id === id)?.stock;
/**
 * Relies on orders being listed in the order in which they were placed. For the seller it is the
 * last order in their own studio.
 */
const newest = ({ orders }: StudioState) => orders.at(-1)!;

test('a cart with goods of two sellers becomes two orders at the quoted price, even if the request is repeated', async () => {
  const { buyer, seller } = await open();
  await buyer.act('cart.set', { offer: 'sm-r510-1', quantity: 1 });
  const before = await buyer.act('cart.set', { offer: 'ryzen-5-7600-1', quantity: 2 });
  const quoted = await buyer.act('checkout.quote', CHECKOUT);
  // One total for each seller, goods plus shipping: 441,000 for the single piece and 1,974,500 for
  // the two others.
  expect(quoted.quote.map(({ total }) => total)).toEqual([435_000 + 6000, 2 * 985_000 + 4500]);

  // The price has changed since the buyer saw it, so nothing is ordered.
  const stale = { ...CHECKOUT, ...asQuoted(quoted), expectedTotal: 1 };
  await expect(buyer.act('checkout', stale)).rejects.toThrow('تغيّر السعر');
  // The refused checkout must not have emptied the cart either.
  expect((await buyer.studio()).cart).toHaveLength(2);

  const order = { ...CHECKOUT, ...asQuoted(quoted) };
  // The third argument replaces the counted id, so this request and the next carry the same
  // `requestId`.
  const placed = await buyer.act('checkout', order, 'the same');
  // The reply was lost, so the app sends the request again.
  const repeated = await buyer.act('checkout', order, 'the same');
  // Two more orders and not four, although the request was sent twice. The stock below likewise
  // drops by 2 and not by 4.
  expect(repeated.orders).toHaveLength(before.orders.length + 2);
  expect(repeated.cart).toEqual([]);
  expect(stockOf(repeated, 'ryzen-5-7600-1')).toBe(stockOf(before, 'ryzen-5-7600-1')! - 2);
  // The second of the two orders is this seller's sale, so both sides must show it with the same
  // id and total.
  expect(newest(await seller.studio())).toMatchObject({
    id: newest(placed).id,
    total: newest(placed).total,
  });
});

test.each(['rm750e-1', 'sm-s921b-1', 'table-m2-1', 'dress-layla-1'])(
  'the catalogue and the cart have the same shipping fee for %s',
  async (id) => {
    const { buyer } = await open();
    const { offers } = await buyer.act('cart.set', { offer: id, quantity: 1 });
    const { quote } = await buyer.act('checkout.quote', CHECKOUT);
    // The cart holds nothing but this piece, so the first quote is the one for its seller and its
    // fee can be compared directly.
    expect(offers.find((offer) => offer.id === id)?.shipping).toBe(quote[0]?.shipping);
  },
);

// Covers the whole way of a paid order: payment, shipping, delivery, then a dispute and a refund
// for one piece, and the same again for the other two.
test('returning an order in two parts refunds exactly its total', async () => {
  const { buyer, seller } = await open();
  await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 3 });
  const quoted = await buyer.act('checkout.quote', CHECKOUT);
  await buyer.act('checkout', { ...CHECKOUT, ...asQuoted(quoted), paymentMethod: 'devtest' });
  const { id, total, paymentStatus } = newest(await buyer.studio());
  // Placing the order only opens a `devtest` payment. It stays pending until the outcome is
  // reported, and shipping is refused until then.
  expect(paymentStatus).toBe('pending');
  await expect(seller.act('order.ship', { id })).rejects.toThrow('لا تشحن قبل تأكد الدفع.');

  // The checkout above opened the latest payment, and its id is needed to report the outcome.
  const { payment } = await buyer.call('payments/latest');
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  await seller.act('order.ship', { id });
  await buyer.act('order.deliver', { id });
  await buyer.act('order.dispute', { id, reason: 'واحدة من الثلاث لا تعمل.' });
  const refundFields = (quantity: number) => ({ id, items: [{ offer: 'rm750e-1', quantity }] });
  const afterRefund = await seller.act('order.refund', refundFields(1));
  const piecePrice = 560_000;
  // The first refund is the price of one piece, without a share of anything else. It also ends the
  // dispute: the order is delivered again and still counts as paid.
  expect(newest(afterRefund)).toMatchObject({
    refunded: piecePrice,
    status: 'delivered',
    paymentStatus: 'paid',
  });

  // The first refund used up the first dispute, so the other two pieces can't be refunded until
  // the buyer opens a new one.
  await expect(seller.act('order.refund', refundFields(2))).rejects.toThrow('غير متاحة');
  await buyer.act('order.dispute', { id, reason: 'الباقيتان كذلك بعد التجربة.' });
  await seller.act('order.refund', refundFields(2));
  const returned = newest(await buyer.studio());
  // The last refund has to bring the sum to the order's total, including whatever that holds
  // beyond three times 560,000.
  expect(returned).toMatchObject({
    refunded: total,
    status: 'refunded',
    paymentStatus: 'refunded',
  });
});

test('a shipped order counts as delivered a week after the estimated date', async () => {
  const { buyer, seller, pass } = await open();
  await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 1 });
  const quoted = await buyer.act('checkout.quote', CHECKOUT);
  const order = { ...CHECKOUT, ...asQuoted(quoted), paymentMethod: 'devtest' };
  const { id, deliveryEstimate } = newest(await buyer.act('checkout', order));
  const { payment } = (await buyer.call('payments/latest')) as { payment: { id: string } };
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  const { now } = await seller.act('order.ship', { id });
  // Moves the clock to one second before the estimate plus seven days. The way there is measured
  // from the time in the reply to the shipping, as the clock hasn't moved since.
  pass(Date.parse(deliveryEstimate!) - Date.parse(now) + 7 * DAY - 1000);
  expect(newest(await buyer.studio()).status).toBe('shipped');
  // The second that was left out brings the clock exactly to the limit, which already counts as
  // delivered.
  pass(1000);
  expect(newest(await buyer.studio()).status).toBe('delivered');
});

test('the seller isn’t paid for a piece that was refunded before the payment, and an unpaid disputed order is cancelled', async () => {
  const { buyer, seller, pass } = await open();
  // Orders three pieces and disputes them before anything is paid. The first call is followed by a
  // refund and a payment, the second by neither.
  const orderAndDispute = async () => {
    await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 3 });
    const quoted = await buyer.act('checkout.quote', CHECKOUT);
    const order = { ...CHECKOUT, ...asQuoted(quoted), paymentMethod: 'devtest' };
    const { id } = newest(await buyer.act('checkout', order));
    await buyer.act('order.dispute', { id, reason: 'أحتاج قطعتين فقط من الثلاث.' });
    return id;
  };
  const id = await orderAndDispute();
  await seller.act('order.refund', { id, items: [{ offer: 'rm750e-1', quantity: 1 }] });
  const { payment } = (await buyer.call('payments/latest')) as { payment: { id: string } };
  // The payment is confirmed only now, after one piece was refunded.
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  const earned = readPaymentsOverview(await seller.call('payments')).earnings.settlements;
  const { total } = newest(await buyer.studio());
  // Three pieces were ordered and one refunded at 560,000, so the seller may earn only the rest of
  // the total.
  expect(earned.find((sale) => sale.id === id)?.net).toBe(total - 560_000);

  // Read after the first order has taken its pieces, so it is the level to which cancelling the
  // second order must return.
  const stock = stockOf(await buyer.studio(), 'rm750e-1');
  await orderAndDispute();
  // Long enough for the payment deadline to pass; the open dispute must not keep the order alive.
  pass(31 * 60_000);
  const after = await buyer.studio();
  expect(newest(after).status).toBe('cancelled');
  expect(stockOf(after, 'rm750e-1')).toBe(stock);
});

test('cancelling the rest of an order doesn’t give back points that an earlier return gave back', async () => {
  const { buyer, seller } = await open();
  // Asks for the balance again at each call, so every comparison below sees the current one.
  const points = async () => readShopper(await buyer.call('commerce')).points.balance;
  const before = await points();
  await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 3 });
  await buyer.act('cart.options', { points: 100 });
  const quoted = await buyer.act('checkout.quote', CHECKOUT);
  const { id } = newest(await buyer.act('checkout', { ...CHECKOUT, ...asQuoted(quoted) }));
  // The points are taken as soon as the order is placed.
  expect(await points()).toBe(before - 100);
  await buyer.act('order.dispute', { id, reason: 'أحتاج قطعتين فقط من الثلاث.' });
  await seller.act('order.refund', { id, items: [{ offer: 'rm750e-1', quantity: 1 }] });
  // One piece of three gives back its share of the 100 points, rounded down to 33.
  expect(await points()).toBe(before - 100 + 33);
  await buyer.act('order.cancel', { id });
  // Cancelling must return the 67 that are left. Giving back all 100 would leave the buyer 33
  // points ahead.
  expect(await points()).toBe(before);
});

test('an order can’t be collected at a branch before it is paid', async () => {
  const { buyer, seller } = await open();
  await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 1 });
  // The quote and the order both need the pickup method, so it is set once for the two.
  const pickupCheckout = { ...CHECKOUT, method: 'pickup' };
  const quoted = await buyer.act('checkout.quote', pickupCheckout);
  const order = { ...pickupCheckout, ...asQuoted(quoted), paymentMethod: 'devtest' };
  // The code comes with the buyer's order, and the seller has to present it to complete the order.
  const { id, pickup: code } = newest(await buyer.act('checkout', order));
  // The code is right, so the refusal can come only from the missing payment. The same request
  // succeeds at the end, once the payment is confirmed.
  await expect(seller.act('order.complete', { id, code })).rejects.toThrow('قبل تأكد الدفع');
  const { payment } = await buyer.call('payments/latest');
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  expect(newest(await seller.act('order.complete', { id, code })).status).toBe('completed');
});

test('a seller gets the money three days after delivery, and a refund takes back the points that the buyer earned', async () => {
  const { buyer, seller, pass } = await open();
  const balances = async () =>
    readPaymentsOverview(await seller.call('payments')).earnings.balances;
  // The seller may already have balances, so the test measures only how far they grow from here.
  const oldBalances = await balances();
  /** By how much the balances have grown. */
  const earned = async () => {
    const { held, available } = await balances();
    return { held: held - oldBalances.held, available: available - oldBalances.available };
  };
  const points = async () => readShopper(await buyer.call('commerce')).points.balance;
  const before = await points();
  await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 2 });
  const quoted = await buyer.act('checkout.quote', CHECKOUT);
  await buyer.act('checkout', { ...CHECKOUT, ...asQuoted(quoted), paymentMethod: 'devtest' });
  const { payment } = await buyer.call('payments/latest');
  // An order that is placed but not paid shows in neither balance.
  expect(await earned()).toMatchObject({ held: 0, available: 0 });
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });

  const { id, total } = newest(await buyer.studio());
  // The payment puts the full total on hold; nothing can be paid out yet.
  expect(await earned()).toMatchObject({ held: total, available: 0 });
  await seller.act('order.ship', { id });
  await buyer.act('order.deliver', { id });
  await buyer.act('order.complete', { id });
  // Completing the order earns one point per 1000 of the total, rounded down. The two pieces
  // alone, 1,120,000, make 1120 points.
  expect(await points()).toBe(before + Math.floor(total / 1000));
  // The clock stood still through shipping, delivery and completion, so the three days start here.
  // One millisecond before they end the money is still held, and the next one releases it.
  pass(3 * DAY - 1);
  expect(await earned()).toMatchObject({ held: total, available: 0 });
  pass(1);
  expect(await earned()).toMatchObject({ held: 0, available: total });

  await buyer.act('order.dispute', { id, reason: 'واحدة منهما لا تعمل.' });
  // A dispute holds the whole total again, even though the money had already become available.
  expect(await earned()).toMatchObject({ held: total, available: 0 });
  await seller.act('order.refund', { id, items: [{ offer: 'rm750e-1', quantity: 1 }] });
  // The refund settles the dispute and releases what is left. The points below are those for this
  // net total, rounded once, and not the old points less a rounded share.
  const netTotal = total - 560_000;
  expect(await earned()).toMatchObject({ held: 0, available: netTotal });
  expect(await points()).toBe(before + Math.floor(netTotal / 1000));
});

test('an unpaid order is cancelled after its deadline, which restores the stock and the cart', async () => {
  const { buyer, pass } = await open();
  // Gift and points are chosen before the `before` snapshot, so the cart's options can be compared
  // with it at the end.
  await buyer.act('cart.options', { gift: { wrap: true, message: 'مبروك' }, points: 100 });
  await buyer.act('cart.set', { offer: 'rm750e-1', quantity: 2 });
  const before = await buyer.act('cart.set', { offer: 'sm-r510-1', quantity: 1 });
  const quoted = await buyer.act('checkout.quote', CHECKOUT);
  // Nothing in this test confirms the card payment, so the order stays unpaid until the deadline.
  const placed = await buyer.act('checkout', {
    ...CHECKOUT,
    ...asQuoted(quoted),
    paymentMethod: 'card',
  });
  // The pieces are reserved when the order is placed, before any payment.
  expect(stockOf(placed, 'rm750e-1')).toBe(stockOf(before, 'rm750e-1')! - 2);
  pass(31 * 60_000);
  const after = await buyer.studio();
  expect(newest(after).status).toBe('cancelled');
  expect(stockOf(after, 'rm750e-1')).toBe(stockOf(before, 'rm750e-1'));
  // Both lines return with their quantities and in their old order.
  expect(after.cart).toEqual([
    { offer: 'rm750e-1', quantity: 2 },
    { offer: 'sm-r510-1', quantity: 1 },
  ]);
  // Gives the next check its meaning: if the checkout had left the options alone, they would equal
  // the old ones without being restored.
  expect(placed.commerce?.cart).not.toEqual(before.commerce?.cart);
  expect(after.commerce?.cart).toEqual(before.commerce?.cart);
});

test('a paid membership makes standard shipping free', async () => {
  // The seller is the shopper in this test, buying first a membership and then goods from someone
  // else.
  const { seller } = await open();
  const plan = { requestId: 'm', action: 'buy', product: 'membership', method: 'devtest' };
  const { payment } = await seller.call('payments', plan);
  await seller.act('cart.options', { governorate: 'cairo' });
  await seller.act('cart.set', { offer: 'sm-r510-1', quantity: 1 });
  // Asks for a new quote each time. The cart stays the same, so any difference comes from the
  // membership.
  const quoted = async () => (await seller.act('checkout.quote', CHECKOUT)).quote[0];
  // Ordering the membership isn't enough: until its payment is confirmed, the fee is still
  // charged, and 435,000 + 6000 makes 441,000.
  expect(await quoted()).toMatchObject({ shipping: 6000, total: 441_000 });
  await seller.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  // The fee that is waived is reported as a saving, and the total falls to the price of the goods.
  expect(await quoted()).toMatchObject({
    shipping: 0,
    membershipSaving: 6000,
    total: 435_000,
  });
});

test('a subscription places its order on its date, at its own price and without the cart’s options', async () => {
  const { buyer, pass } = await open();
  // These points belong to the cart. They are here to show that the subscription's order neither
  // spends nor clears them.
  await buyer.act('cart.options', { points: 100 });
  const subscription = { offer: 'espresso-50-1', days: 7, quantity: 2, governorate: 'cairo' };
  const address = 'مدينة نصر، شارع مكرم عبيد 12';
  const before = await buyer.act('recurring.auto', { ...subscription, address, consent: true });
  // Counts only the notifications that lead to the subscriptions page, since the buyer may have
  // others.
  const countNotices = async () =>
    (await buyer.call('notifications?v=2&limit=30')).items.filter(
      ({ route }: { route: string }) => route === '/subscriptions',
    ).length;
  // One second short of six days there is no notice. Two seconds later there is one, a day before
  // the order is due on the seventh day.
  pass(6 * DAY - 1000);
  expect(await countNotices()).toBe(0);
  pass(2000);
  expect(await countNotices()).toBe(1);
  // The clock is now one second past the seventh day. The order has been placed, and the notice
  // hasn't been repeated.
  pass(DAY);
  expect(await countNotices()).toBe(1);
  const after = await buyer.studio();
  expect(after.orders).toHaveLength(before.orders.length + 1);
  // The whole discount of 19,600 comes from subscribing, and no points were used in spite of the
  // 100 chosen for the cart.
  expect(newest(after)).toMatchObject({
    payment: 'cod',
    discount: 19_600,
    commerce: { subscribeSaving: 19_600, points: 0 },
  });
  expect(after.commerce?.cart).toMatchObject({ points: 100 });
  const recurring = after.recurring.find(({ offer }) => offer === subscription.offer)!;
  // The date must have moved past the present, or the same order would be due again.
  expect(Date.parse(recurring.next)).toBeGreaterThan(Date.parse(after.now));
});

test('a reminder places no order, even beside a subscription to the same offer', async () => {
  const { buyer, pass } = await open();
  const offer = 'espresso-50-1';
  const terms = { offer, governorate: 'cairo', address: 'مدينة نصر، شارع مكرم عبيد 12' };
  const subscription = { ...terms, days: 30, quantity: 2, consent: true };
  const before = await buyer.act('recurring.auto', subscription);
  // The subscription as it was before any reminder, kept for comparison by content and by id.
  const recurring = before.recurring.find((order) => order.offer === offer)!;
  // Saves a reminder that is due in one day and lets two days pass, so its date is over when the
  // studio is read. Quantity and days are sent as text, which the action has to turn into numbers.
  const remind = async () => {
    const next = new Date(Date.parse((await buyer.studio()).now) + DAY).toISOString();
    await buyer.act('recurring.save', { offer, quantity: '1', days: '60', next });
    pass(2 * DAY);
    return buyer.studio();
  };
  const reminded = await remind();
  // The subscription isn't due for 30 days, so an additional order after these two could come only
  // from the reminder.
  expect(reminded.orders).toHaveLength(before.orders.length);
  // Compares the whole entry, so saving the reminder may not have changed any term of the
  // subscription.
  expect(reminded.recurring).toContainEqual(recurring);

  await buyer.act('recurring.stop', { id: recurring.id });
  // With the subscription stopped, the second reminder must not place an order either.
  expect((await remind()).orders).toHaveLength(before.orders.length);

  // Subscribing again changes the old subscription, and leaves the reminder.
  const renewed = await buyer.act('recurring.auto', subscription);
  const both = renewed.recurring.filter((order) => order.offer === offer);
  // Each pair tells whether the entry has the old subscription's id and whether it orders by
  // itself. The stopped subscription is active under its old id, and there is just one reminder,
  // although it was saved twice.
  expect(both.map(({ id, auto }) => [id === recurring.id, Boolean(auto)])).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('an offer and a shop’s holiday last until the end of their last day', async () => {
  const { buyer, seller, pass } = await open();
  const { inventory, companies } = await seller.studio();
  // Keeps only the day and drops the time, so both ends are given as a date whose last moment the
  // shop has to work out.
  const [today] = (await seller.studio()).now.split('T');
  const { id } = inventory[0]!;
  await seller.act('offer.save', { ...inventory[0], availableUntil: today });
  await seller.act('company.save', { ...companies[0], holidayUntil: today });
  // Tries to put the offer into the cart and reads the holiday at the same moment. Turning success
  // and refusal into words lets one comparison check both.
  const offerAndHoliday = async () => {
    const { stores, now } = await buyer.studio();
    const { holidayUntil } = stores.find((store) => store.id === companies[0]!.id)!;
    const purchase = buyer.act('cart.set', { offer: id, quantity: 1 });
    return [
      await purchase.then(
        () => 'on sale',
        () => 'over',
      ),
      holidayUntil > now,
    ];
  };
  // The clock starts in the morning of the day that was saved, so the offer is still on sale and
  // the holiday still runs.
  expect(await offerAndHoliday()).toEqual(['on sale', true]);
  // A day later it is the next morning, after the end of both.
  pass(DAY);
  expect(await offerAndHoliday()).toEqual(['over', false]);
});

test('a company’s member can do what their role allows, and nothing after their access was withdrawn', async () => {
  const { buyer, seller } = await open();
  const { companies, inventory } = await seller.studio();
  const { id } = companies[0]!;
  const { phone } = DEMO_ACCOUNTS.buyer;
  const invite = { id, phone, role: 'inventory' };
  // The buyer doesn't belong to the company yet, so the very invitation that the seller sends next
  // is refused here.
  await expect(buyer.act('company.invite', invite)).rejects.toThrow('لمالكها ومديريها');
  await seller.act('company.invite', invite);
  const invitation = (await buyer.studio()).invitations.find(({ company }) => company === id)!;
  const joined = await buyer.act('company.accept', { id, invite: invitation.id });
  // The role opens the company's full inventory: the new member sees the same offers as the
  // seller, in the same order.
  expect(joined.inventory.map((offer) => offer.id)).toEqual(inventory.map((offer) => offer.id));

  const [{ price, stock, id: offer } = inventory[0]!] = inventory;
  // The row states the price and stock that the member last saw beside the new ones. After this
  // update the price is 100 higher, so a later row has to give that as its previous price.
  const row = { offer, price: price + 100, stock, previousPrice: price, previousStock: stock };
  await buyer.act('offer.bulk', { rows: [row] });
  await expect(buyer.act('company.plan', { id, plan: 'scale', consent: true })).rejects.toThrow();
  // An empty company would take the offer away from the company, which this role may not do,
  // although it may change the price.
  const movedOffer = { ...inventory[0], price: price + 100, company: '' };
  await expect(buyer.act('offer.save', movedOffer)).rejects.toThrow('نقل العرض');
  // The owner sees the company's verification, while the member who joined gets the same company
  // without it.
  expect(companies[0]!.verification).toBeDefined();
  expect(joined.companies.find((company) => company.id === id)!.verification).toBeUndefined();
  // Looks for an order that this member didn't place, since they could see their own as its buyer.
  // The test knows their user id only from their orders.
  const order = (await seller.studio()).orders.find(
    (order) => order.status === 'held' && order.buyer !== joined.orders[0]!.buyer,
  )!;
  await expect(buyer.act('order.ship', { id: order.id })).rejects.toThrow('الطلب غير موجود.');

  const { buyer: user } = joined.orders[0]!;
  await seller.act('company.revoke', { id, user });
  expect((await buyer.studio()).inventory).toEqual([]);
  // Gives the current price as the previous one, so the refusal is due to the withdrawn access and
  // not to an outdated row.
  const next = { ...row, previousPrice: price + 100 };
  await expect(buyer.act('offer.bulk', { rows: [next] })).rejects.toThrow('لا تملك صلاحية');
});

test.each([
  ['watch-fit-3-2', 'held'],
  ['sm-s921b-3', 'approval'],
])(
  'a company’s approval limit in pounds is converted for an order in riyals: the order of %s is "%s"',
  async (offer, status) => {
    const { buyer } = await open();
    const { companies } = await buyer.act('cart.set', { offer, quantity: 1 });
    // The company for which the buyer orders. It is sent with the quote and again with the
    // checkout, like the other shared fields.
    const buyerCompany = companies.find(({ name }) => name === 'نون للبرمجيات')!.id;
    const quoted = await buyer.act('checkout.quote', { ...CHECKOUT, buyerCompany });
    const placed = await buyer.act('checkout', { ...CHECKOUT, ...asQuoted(quoted), buyerCompany });
    // Both orders are in riyals, so their amounts must be converted before they are compared with
    // the limit. One stays within it and is held as usual, the other has to wait for approval.
    expect(newest(placed)).toMatchObject({ currency: 'SAR', status });
  },
);

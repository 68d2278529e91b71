/** @jest-environment node */
import { readNotifications } from '@/core/wire/notification';
import { readOrders } from '@/core/wire/orders';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { DAY } from '@/lib/durations';
import { quoteTerms } from '@/studio/cart/quoteTerms';
import { shopper, visitorsOf, type Shopper } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';
import { idOfPerson } from '../seed/people';

/**
 * The seeded seller must have this offer in stock; the tests look it up in that seller's
 * inventory.
 */
const POWER_SUPPLY = 'rm750e-1';
/**
 * Sent unchanged with both the quote and the checkout, so that the two describe the same delivery.
 */
const CHECKOUT = {
  carrier: 'standard',
  address: 'مدينة نصر، شارع مكرم عبيد 12',
  method: 'shipping',
  coupon: '',
  consent: true,
};

/**
 * Starts a marketplace with its own clock and a buyer who has paid 5,000,000 into the wallet. With
 * the welcome gift of 10,000, the balance is 5,010,000.
 */
async function open() {
  let now = Date.parse('2026-03-01T09:00:00Z');
  // The clock is a function over `now`, so `pass` also moves the time for a marketplace that is
  // already running.
  const market = createMarketplace({ now: () => now });
  const people = visitorsOf(market);
  const [buyer, seller] = [shopper(people.buyer), shopper(people.seller)];
  const topUp = { action: 'topup', amount: 5_000_000, method: 'devtest' };
  const { payment } = await callPayments(buyer, topUp);
  // The top-up only opens a payment; this reports it as paid.
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  return { market, buyer, seller, pass: (ms: number) => void (now += ms) };
}

/**
 * Shared by all tests in the file, so that no two payment calls send the same request id.
 */
let requestCount = 0;
const callPayments = ({ call }: Shopper, fields: object) =>
  call('payments', { requestId: `c${++requestCount}`, ...fields });

/** Places an order, paid from the wallet by default. */
async function order({ act }: Shopper, quantity = 1, paymentMethod = 'wallet') {
  await act('cart.options', { governorate: 'cairo' });
  await act('cart.set', { offer: POWER_SUPPLY, quantity });
  const { quote } = await act('checkout.quote', CHECKOUT);
  // The checkout sends back the total and terms of the quote, so both must come from the quote
  // just received.
  const expectedTotal = quote.reduce((sum, { total }) => sum + total, 0);
  const expectedTerms = quoteTerms(quote);
  const checkout = { ...CHECKOUT, expectedTerms, expectedTotal, paymentMethod };
  // Orders are listed by time, oldest first. The clock stands still between calls, so orders of
  // the same moment keep their stored order, and the new one is expected last.
  return (await act('checkout', checkout)).orders.at(-1)!;
}

const leave = ({ call }: Shopper) => call('DELETE me');

/**
 * Saves the payout account before requesting the payout. Tests call it before `leave`, because
 * unpaid earnings block the deletion.
 */
async function takeEarnings(seller: Shopper) {
  const account = { method: 'instapay', holder: 'أحمد فؤاد', destination: 'ahmed@instapay' };
  await callPayments(seller, { action: 'payout.profile', ...account });
  await callPayments(seller, { action: 'payout.request' });
}
/** Puts the whole balance except the welcome gift on a gift card. */
async function takeBalance(buyer: Shopper) {
  // From 5,010,000 this puts 5,000,000 on the card and leaves the gift of 10,000, which doesn't
  // block a deletion.
  const amount = (await balance(buyer)) - 10_000;
  await callPayments(buyer, { action: 'buy', product: 'giftcard', amount, method: 'wallet' });
}
const balance = async ({ call }: Shopper) =>
  readPaymentsOverview(await call('payments')).balances.wallet;
/**
 * Asks the server each time, through the studio of the given person. The result is undefined if
 * that person can't see the order.
 */
const statusOf = async ({ studio }: Shopper, id: string) =>
  (await studio()).orders.find((purchase) => purchase.id === id)?.status;
const news = async ({ call }: Shopper) =>
  readNotifications(await call('notifications')).items.map(({ title }) => title);

test('when a seller deletes the account, unsent orders are refunded and sent ones can still be disputed', async () => {
  const { buyer, seller } = await open();
  const before = await balance(buyer);
  // With this low price, the earnings don't prevent the seller from deleting the account.
  const powerSupply = (await seller.studio()).inventory.find(({ id }) => id === POWER_SUPPLY)!;
  // `offer.save` builds the offer anew from its input, so the whole offer is sent back with the
  // two changed fields.
  await seller.act('offer.save', { ...powerSupply, price: 4000, shipping: 0 });
  // The three orders cover different states at the deletion: sent, waiting, and disputed before
  // sending.
  const shipped = await order(buyer);
  await seller.act('order.ship', { id: shipped.id });
  const waiting = await order(buyer);
  const questioned = await order(buyer);
  await buyer.act('order.dispute', { id: questioned.id, reason: 'أريد لونًا آخر غير هذا.' });

  // The buyer follows the seller so that the market is also loaded below with a followed seller
  // who no longer exists.
  await buyer.call('PATCH stores', { seller: idOfPerson('seller'), following: true });
  await takeEarnings(seller);
  await leave(seller);
  await buyer.call('market');
  expect(await statusOf(buyer, waiting.id)).toBe('cancelled');
  expect(await statusOf(buyer, questioned.id)).toBe('refunded');
  // Three orders were paid and two came back, so only the sent one is missing from the balance.
  expect(await balance(buyer)).toBe(before - shipped.total);
  expect(await news(buyer)).toEqual(expect.arrayContaining(['أُلغي الطلب', 'رُد مبلغ طلبك']));

  // The seller is gone and can't decide on the complaint, so the buyer gets the money back.
  await buyer.act('order.deliver', { id: shipped.id });
  await buyer.act('order.dispute', { id: shipped.id, reason: 'وصل الجهاز ولا يعمل إطلاقًا.' });
  // Refunded at once, without the two days that a present seller has to answer.
  expect(await statusOf(buyer, shipped.id)).toBe('refunded');
  expect(await balance(buyer)).toBe(before);
});

test('when a buyer deletes the account, unsent orders are cancelled and the seller is paid for sent ones', async () => {
  const { buyer, seller, pass } = await open();
  const stock = async () =>
    (await seller.studio()).inventory.find(({ id }) => id === POWER_SUPPLY)!.stock;
  const available = async () =>
    readPaymentsOverview(await seller.call('payments')).earnings.balances.available;
  // The seeded seller already has stock and earnings, so the checks below compare with these
  // values.
  const [fullStock, earned] = [await stock(), await available()];
  const shipped = await order(buyer);
  await seller.act('order.ship', { id: shipped.id });
  // Two pieces, paid in cash: with the sent piece, the stock falls by three.
  const waiting = await order(buyer, 2, 'cod');
  expect(await stock()).toBe(fullStock - 3);

  // Paid-in money would block the deletion.
  await takeBalance(buyer);
  await leave(buyer);
  expect(await statusOf(seller, waiting.id)).toBe('cancelled');
  // The two pieces of the cancelled order are back, while the sent one stays out of stock.
  expect(await stock()).toBe(fullStock - 1);
  expect(await news(seller)).toContain('أُلغي الطلب');
  // The sent order is finished when the buyer leaves, and its money becomes available to the
  // seller within these three days.
  pass(3 * DAY);
  expect(await available()).toBe(earned + shipped.total);
});

test('when a seller deletes the account, purchases and cash orders of their listings are cancelled', async () => {
  const { market, buyer, seller } = await open();
  // Publishes two listings and takes their ids in the same order: the lamp is bought with
  // protected payment, the chair is ordered for cash.
  const [first, second] = market.publish(
    'أباجورة\nliving | 950 | سموحة | seller | 2h | chair blue |\n\nكرسي\nliving | 700 | سموحة | seller | 2h | chair blue |',
  );
  const before = await balance(buyer);
  const contact = { address: 'شارع النصر 7، الدور الثالث', phone: '01012345678' };
  const purchase = { listing: first, delivery: 'courier', method: 'wallet', ...contact };
  await callPayments(buyer, { action: 'escrow.create', ...purchase });
  await buyer.call('orders', { listing: second, name: 'سارة', ...contact });
  // Shows that the purchase really took money; otherwise the equal balance after the deletion
  // would prove nothing.
  expect(await balance(buyer)).toBeLessThan(before);

  await takeEarnings(seller);
  await leave(seller);
  expect(await balance(buyer)).toBe(before);
  const [cash] = readOrders(await buyer.call('orders'));
  expect(cash).toMatchObject({ title: 'كرسي', status: 'cancelled' });
});

test('a seller can’t delete the account while the money for a sent order is held', async () => {
  const { market, buyer, seller, pass } = await open();
  // Pays out the seeded earnings first, so that the refusal below can only come from the held
  // money.
  await takeEarnings(seller);
  const { id } = await order(buyer);
  await seller.act('order.ship', { id });
  await expect(leave(seller)).rejects.toThrow('ما زال محجوزًا');
  await buyer.act('order.deliver', { id });
  pass(3 * DAY);
  // The money is no longer held but not paid out either, so the reason for the refusal changes.
  await expect(leave(seller)).rejects.toThrow('لك أرباح لم تُصرف');
  await takeEarnings(seller);

  // Repeats the check with a protected purchase of a listing, whose money is held separately from
  // studio orders.
  const [listing] = market.publish('كرسي\nliving | 700 | سموحة | seller | 2h | chair blue |');
  await callPayments(buyer, {
    action: 'escrow.create',
    listing,
    delivery: 'meetup',
    method: 'wallet',
  });
  const [deal] = readPaymentsOverview(await seller.call('payments')).deals;
  await callPayments(seller, { action: 'escrow.action', id: deal!.id, step: 'shipped' });
  await expect(leave(seller)).rejects.toThrow('ما زال محجوزًا');
  // The time passes in two parts with a request in between, so the server can handle the deal on
  // day two before the clock reaches day five.
  pass(2 * DAY);
  await seller.call('payments');
  pass(3 * DAY);
  await takeEarnings(seller);
  expect((await leave(seller)).reference).toMatch(/^DEL-/);
});

test('a seller can’t delete the account before requesting the payout of their earnings', async () => {
  const { seller } = await open();
  await expect(leave(seller)).rejects.toThrow('لك أرباح لم تُصرف');
  // A refused deletion must not have removed the listings.
  expect((await seller.call('my/listings')).items).not.toEqual([]);
  await takeEarnings(seller);
  expect((await leave(seller)).reference).toMatch(/^DEL-/);
});

test('an account with paid-in money in its wallet can’t be deleted, one with only the welcome gift can', async () => {
  const { buyer, seller } = await open();
  await expect(leave(buyer)).rejects.toThrow('لديك رصيد مدفوع');
  // The refused deletion left the balance untouched: 5,000,000 paid in plus the gift of 10,000.
  expect(await balance(buyer)).toBe(5_010_000);
  await takeBalance(buyer);

  // The welcome gift is spent now, so all further money is the buyer's own.
  const cardPurchase = { action: 'buy', product: 'giftcard', amount: 10_000, method: 'wallet' };
  // Spends the last 10,000. Redeeming the card brings back the same amount, but now as paid-in
  // money that blocks the deletion.
  await callPayments(buyer, cardPurchase);
  const [card] = readPaymentsOverview(await buyer.call('payments')).giftcards;
  await callPayments(buyer, { action: 'giftcard.redeem', code: card!.code });
  await expect(leave(buyer)).rejects.toThrow('لديك رصيد مدفوع');
  await callPayments(buyer, cardPurchase);
  // Cards are listed newest first. In reverse, the third is the one just bought, after the large
  // card and the redeemed one.
  const [, , last] = readPaymentsOverview(await buyer.call('payments')).giftcards.toReversed();

  expect((await leave(buyer)).reference).toMatch(/^DEL-/);
  // A gift card keeps its value after its buyer's account is gone, so the seller can redeem it.
  const before = await balance(seller);
  await callPayments(seller, { action: 'giftcard.redeem', code: last!.code });
  expect(await balance(seller)).toBe(before + 10_000);
});

test('an account can’t be deleted while an order paid from the wallet is open', async () => {
  const { buyer } = await open();
  const { id } = await order(buyer);
  // Empties the wallet after the order, so that the refusal comes from the open order and not from
  // the balance.
  await takeBalance(buyer);
  await expect(leave(buyer)).rejects.toThrow('دفعت من محفظتك ثمن طلب لم يصلك بعد');
  await buyer.act('order.cancel', { id });
  // The cancelled order put its money back into the wallet, which must be emptied again.
  await takeBalance(buyer);
  expect((await leave(buyer)).reference).toMatch(/^DEL-/);
});

test('an account can’t be deleted during a dispute about an unsent order, which is refunded after two days', async () => {
  const { buyer, pass } = await open();
  const { id, total } = await order(buyer);
  await buyer.act('order.dispute', { id, reason: 'لم يُشحن طلبي بعد أسبوع كامل.' });
  await takeBalance(buyer);
  await expect(leave(buyer)).rejects.toThrow('نزاع أو طلب إرجاع');
  pass(2 * DAY);
  expect(await statusOf(buyer, id)).toBe('refunded');
  // The wallet held only the gift, so the refund makes it 10,000 plus the order's total.
  expect(await balance(buyer)).toBe(10_000 + total);
  await takeBalance(buyer);
  expect((await leave(buyer)).reference).toMatch(/^DEL-/);
});

test('a buyer with an open protected purchase is told to ask the seller to cancel it before deleting the account', async () => {
  const { market, buyer, seller } = await open();
  const [listing] = market.publish('كرسي\nliving | 700 | سموحة | seller | 2h | chair blue |');
  await callPayments(buyer, {
    action: 'escrow.create',
    listing,
    delivery: 'meetup',
    method: 'wallet',
  });
  await takeBalance(buyer);
  await expect(leave(buyer)).rejects.toThrow('اطلب من البائع إلغاءها');
  const [deal] = readPaymentsOverview(await seller.call('payments')).deals;
  // Only the seller's step ends the purchase here. Its money returns to the wallet, hence the
  // second `takeBalance`.
  await callPayments(seller, { action: 'escrow.action', id: deal!.id, step: 'cancel' });
  await takeBalance(buyer);
  expect((await leave(buyer)).reference).toMatch(/^DEL-/);
});

test('an order is refunded if the seller doesn’t answer a dispute within two days', async () => {
  const { buyer, seller, pass } = await open();
  const before = await balance(buyer);
  const { id } = await order(buyer);
  await seller.act('order.ship', { id });
  await takeBalance(buyer);
  await buyer.act('order.dispute', { id, reason: 'وصل الجهاز ولا يعمل إطلاقًا.' });
  await expect(leave(buyer)).rejects.toThrow('نزاع أو طلب إرجاع');
  // One second before the deadline the dispute is still open; the next second completes the two
  // days.
  pass(2 * DAY - 1000);
  expect(await statusOf(buyer, id)).toBe('disputed');
  pass(1000);
  expect(await statusOf(buyer, id)).toBe('refunded');
  expect(await news(seller)).toContain('رُد مبلغ الصفقة إلى المشتري');
  // Most of the money went onto the gift card, so even with the refund the balance stays below the
  // start.
  expect(await balance(buyer)).toBeLessThan(before);
});

test('a dispute after the payout leaves the money with the seller', async () => {
  const { buyer, seller, pass } = await open();
  const { id } = await order(buyer);
  await seller.act('order.ship', { id });
  await buyer.act('order.deliver', { id });
  // After three days the earnings can be paid out, so the dispute below starts when the seller
  // already has the money.
  pass(3 * DAY);
  await takeEarnings(seller);
  const before = await balance(buyer);
  await buyer.act('order.dispute', { id, reason: 'وصل الجهاز ولا يعمل إطلاقًا.' });
  pass(2 * DAY);
  // The order returns to its status before the dispute, and the buyer's balance doesn't change.
  expect(await statusOf(buyer, id)).toBe('delivered');
  expect(await balance(buyer)).toBe(before);
  expect(await news(buyer)).toContain('انتهت مهلة النزاع، وبقي المبلغ لدى البائع');
});

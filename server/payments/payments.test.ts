/** @jest-environment node */
import { MINUTE } from '@/lib/durations';
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';
import { DEMO_ACCOUNTS } from '../seed/people';

// Opens a purchase with each method that the buyer is offered and fetches the page that the
// payment's next step points to. Methods without a URL aren't recorded, so the exact comparison at
// the end also fails if another method starts to lead to a page.
test('every payment method that leads to the provider has a page there', async () => {
  const market = createMarketplace();
  const { buyer } = visitorsOf(market);
  const [listing] = market.publish('كرسي\nliving | 5000 | سموحة | seller | 2h | chair blue |');
  const { methods } = await buyer.call(`payments?listing=${listing}`);
  const purchase = { action: 'escrow.create', listing, delivery: 'meetup', installment: '3' };
  const pages: Record<string, number> = {};
  for (const { key: method } of methods) {
    // The method's key doubles as the `requestId`. With one id for the whole loop, the second
    // purchase would be refused, because its body differs from the saved one.
    const { payment } = await buyer.call('payments', { requestId: method, method, ...purchase });
    const { url } = payment.next;
    if (url) pages[method] = (await market.fetch(new Request(url))).status;
  }
  expect(pages).toEqual({ card: 200, mobile_wallet: 200, installments: 200 });
});

// Being a business isn't enough for the guarantee: the second row turns the buyer's account into a
// business in the same way as the third row does with the seller's, and expects no guarantee.
test.each([
  ['a person', 'without', false, 'seller', 'individual'],
  ['a company', 'without', false, 'buyer', 'business'],
  ['a verified company', 'with', true, 'seller', 'business'],
] as const)(
  '%s sells %s the return guarantee',
  async (_who, _with, guarantee, seller, accountType) => {
    const market = createMarketplace();
    const visitors = visitorsOf(market);
    await visitors[seller].call('PATCH me', { accountType, businessName: 'بيت الكراسي' });
    const [id] = market.publish(`كرسي\nliving | 5000 | سموحة | ${seller} | 2h | chair blue |`);
    // The guest asks, so the quote is for someone who doesn't own the listing, whichever account
    // sells it.
    const { escrow } = await visitors.guest.call(`payments?listing=${id}`);
    expect(escrow).toMatchObject({ guarantee, returnDays: guarantee ? 7 : 0 });
  },
);

/** A marketplace with the demo seller's chair, and functions to order, buy and change it. */
function chairForSale() {
  // The marketplace reads this variable through `now`, so `passTime` moves its clock without any
  // real waiting.
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  const { buyer, seller, staff: stranger } = visitorsOf(market);
  const [listing] = market.publish('كرسي\nliving | 1000 | سموحة | seller | 2h | chair blue |');
  // Gives each command its own id (c1, c2 and so on). A repeated id would return the saved payment
  // or be refused, and the command wouldn't run.
  let commands = 0;
  const command = async ({ call }: Visitor, fields: object) =>
    (await call('payments', { requestId: `c${++commands}`, ...fields })).payment;
  const buyerDetails = { name: 'سارة', phone: '01012345678', address: '٧ شارع النصر' };
  return {
    listing,
    buyer,
    seller,
    stranger,
    command,
    beginPurchase: (visitor: Visitor, method = 'devtest') =>
      command(visitor, { action: 'escrow.create', listing, delivery: 'meetup', method }),
    /** Pays at the test provider and returns the payment's status. */
    finishPayment: async ({ call }: Visitor, { id }: { id: string }) =>
      (await call('/api/payments/devtest', { id, outcome: 'paid' })).payment.status,
    // The POST answers with a redirect, so the page is fetched separately to see how the payment
    // ended. It needs no visitor, which lets a test pay after the account is gone.
    payAt: async (url: string) => {
      const body = new FormData();
      body.append('ending', 'paid');
      await market.fetch(new Request(url, { method: 'POST', body }));
      return (await market.fetch(new Request(url))).text();
    },
    // `ask` gives the response with its status, so that tests can expect a 409. `call` rejects
    // when the request is refused.
    order: ({ ask }: Visitor) => ask('orders', { listing, ...buyerDetails }),
    setStatus: (status: string) => seller.ask(`PATCH my/listings/${listing}`, { status }),
    passTime: (ms: number) => void (time += ms),
  };
}

test('an account can’t be deleted before a pending transfer has arrived', async () => {
  const { buyer, command, passTime } = chairForSale();
  const { id } = await command(buyer, { action: 'topup', amount: 50_000, method: 'instapay' });
  // Sending the reference is what marks the transfer as under way. Without it, the payment would
  // merely be unfinished, which is the case in the next test.
  await command(buyer, { action: 'intent.instapay', id, reference: '778899' });
  await expect(buyer.call('DELETE me')).rejects.toThrow('حوّلت مبلغًا لم يصلنا بعد');
  passTime(MINUTE);
  // The top-up adds 50_000 to the 10_000 that the wallet already held.
  expect((await buyer.call('payments')).balances.wallet).toBe(60_000);
});

test('deleting the account cancels a payment that the buyer hasn’t finished', async () => {
  const { buyer, seller, beginPurchase, payAt } = chairForSale();
  // The URL has to be taken before the account is deleted, because it comes with the answer to the
  // purchase.
  const { next } = await beginPurchase(buyer, 'card');
  await buyer.call('DELETE me');
  // `payAt` sends "paid", but the checkout changes pending payments only, so the page still shows
  // the cancellation.
  expect(await payAt(next.url)).toContain('أُلغيت العملية');
  const titles = (await seller.call('payments')).deals.map(({ title }: { title: string }) => title);
  expect(titles).not.toContain('كرسي');
});

// The changes run in order between opening the payment and finishing it. The last row ends with an
// active listing and is still refunded, so the listing's status at the time of payment isn't
// enough to decide. A sale in between counts, while a reservation that was lifted doesn't.
test.each([
  ['is kept if its listing hasn’t changed', [], 'paid'],
  [
    'is kept if its listing was reserved and is available again',
    ['reserved', 'unreserved'],
    'paid',
  ],
  ['is kept if its listing was renewed', ['renew'], 'paid'],
  ['is refunded if its listing was reserved', ['reserved'], 'refunded'],
  ['is refunded if its listing was sold', ['sold'], 'refunded'],
  ['is refunded if its listing was sold and published again', ['sold', 'active'], 'refunded'],
])('a payment %s after the buyer began to pay', async (_case, changes, status) => {
  const { buyer, beginPurchase, finishPayment, setStatus } = chairForSale();
  const payment = await beginPurchase(buyer);
  // Checking each status keeps a case from passing just because its change was refused.
  for (const change of changes) expect((await setStatus(change)).status).toBe(200);
  expect(await finishPayment(buyer, payment)).toBe(status);
});

test('a buyer is told of the refund if the listing was sold before their transfer arrived', async () => {
  const { buyer, command, beginPurchase, setStatus, passTime } = chairForSale();
  const { id } = await beginPurchase(buyer, 'instapay');
  await command(buyer, { action: 'intent.instapay', id, reference: '778899' });
  // The sale falls between the sent reference and the arrival a minute later, so the notice is
  // written for a payment that didn't end as paid.
  await setStatus('sold');
  passTime(MINUTE);
  const [news] = (await buyer.call('notifications')).items;
  expect(news).toMatchObject({ body: 'كرسي', title: 'لم يعد ما دفعت ثمنه متاحًا، ورُد إليك المبلغ' });
});

test('a protected purchase cancels the buyer’s cash order for the same listing', async () => {
  const { buyer, beginPurchase, finishPayment, order } = chairForSale();
  const newest = async () => (await buyer.call('orders')).items[0];
  await order(buyer);
  const payment = await beginPurchase(buyer);
  // Opening the payment leaves the cash order as it was. It is cancelled when the payment is
  // finished, so a buyer who gives up on paying keeps the order.
  expect(await newest()).toMatchObject({ title: 'كرسي', status: 'new' });
  await finishPayment(buyer, payment);
  expect(await newest()).toMatchObject({ title: 'كرسي', status: 'cancelled' });
  // Having paid, the same buyer can't place a new cash order for the chair either.
  expect((await order(buyer)).status).toBe(409);
});

test('a listing that a buyer has paid for can only be sold again after the refund', async () => {
  const {
    listing,
    buyer,
    seller,
    stranger,
    command,
    beginPurchase,
    finishPayment,
    order,
    setStatus,
    passTime,
  } = chairForSale();
  await finishPayment(buyer, await beginPurchase(buyer));
  // While the deal is running, the seller may mark the chair as sold but can't put it back on
  // sale, by either status.
  expect((await setStatus('unreserved')).status).toBe(409);
  expect((await setStatus('sold')).status).toBe(200);
  expect((await setStatus('active')).status).toBe(409);
  expect((await order(stranger)).status).toBe(409);

  // The deal's id is needed for the cancellation at the end, and is read from the seller's side.
  const [{ id }] = (await seller.call('payments')).deals;
  const form = new FormData();
  const fields = { country: 'EG', sub: 'living', city: '101', phone: '01112345678', price: '1000' };
  const formFields = { ...fields, title: 'كرسي للبيع', body: 'www.example.com' };
  for (const entry of Object.entries(formFields)) form.append(...entry);
  // Editing the listing is another way in which it could get back on sale. After the edit and
  // three more minutes, an order must still be refused.
  await seller.call(`PUT my/listings/${listing}`, form);
  passTime(3 * MINUTE);
  expect((await order(stranger)).status).toBe(409);

  // Cancelling the deal frees the listing. The same two requests that were refused above,
  // activating it and ordering it as a stranger, now succeed.
  await command(seller, { action: 'escrow.action', id, step: 'cancel' });
  expect((await setStatus('active')).status).toBe(200);
  expect((await order(stranger)).status).toBe(200);
});

test('a gift card is listed for its buyer and its recipient, and for nobody else', async () => {
  const { buyer, seller, stranger, command } = chairForSale();
  // The recipient is named by phone number alone, and it is the number of the demo seller, so the
  // card should turn up in that account.
  const recipientPhone = DEMO_ACCOUNTS.seller.phone;
  const gift = { action: 'buy', product: 'giftcard', amount: 5000, method: 'wallet' };
  await command(buyer, { ...gift, recipientPhone });
  const cardsOf = async ({ call }: Visitor) => (await call('payments')).giftcards;
  const [card] = await cardsOf(buyer);
  // The whole card is compared, so buyer and recipient get the same record.
  expect(await cardsOf(seller)).toEqual([card]);
  expect(await cardsOf(stranger)).toEqual([]);
});

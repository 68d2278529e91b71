/** @jest-environment node */
import { DAY } from '@/lib/durations';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

const CHAIR = 'كرسي\nliving | 1000 | سموحة | seller | 2h | chair blue |';

/** The demo seller's chair, two possible buyers, and the price in pounds that each would pay. */
function openMarket() {
  // The market reads this variable as its clock, so passDays moves time on without waiting.
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  const { buyer, seller, staff: stranger } = visitorsOf(market);
  const [listing] = market.publish(CHAIR);
  const price = async ({ call }: typeof buyer) => {
    // The answer holds either an error text or a price in hundredths, so 95000 comes back as 950.
    const { escrow } = await call(`payments?listing=${listing}`);
    return escrow.error ?? escrow.price / 100;
  };
  // A buyer's second offer lands in the same conversation, because opening one again returns the
  // existing one. The first test needs that to have two open offers side by side.
  const offer = async ({ call }: typeof buyer, amount: number): Promise<number> => {
    const { id } = await call('conversations', { listing });
    await call(`conversations/${id}`, { kind: 'offer', amount });
    return (await call(`conversations/${id}`)).messages.at(-1).id;
  };
  const accept = (id: number) => seller.ask(`offers/${id}`, { accept: true });
  return {
    listing,
    buyer,
    seller,
    stranger,
    offer,
    accept,
    agree: async (user: typeof buyer, amount: number) => accept(await offer(user, amount)),
    setStatus: (status: string) => seller.call(`PATCH my/listings/${listing}`, { status }),
    // The buyer's price comes first, then the stranger's, which shows that an agreement changes
    // nothing for others.
    prices: async () => [await price(buyer), await price(stranger)],
    order: (user: typeof buyer) =>
      user.ask('orders', { listing, name: 'سارة', phone: '01012345678', address: '٧ شارع النصر' }),
    totals: async ({ call }: typeof buyer) =>
      (await call('orders')).items.map(({ total }: { total: number }) => total),
    passDays: (days: number) => void (time += days * DAY),
  };
}

const UNAVAILABLE = 'لم يعد هذا المنتج متاحًا للطلب.';

test('the last accepted offer sets the buyer’s price, and accepting one rejects the other open offers', async () => {
  const { buyer, offer, accept, prices, agree, order, totals } = openMarket();
  // Both offers are open before either is answered.
  const [higher, lower] = [await offer(buyer, 950), await offer(buyer, 900)];
  expect((await accept(higher)).status).toBe(200);
  // Accepting 950 has already rejected the 900 offer, so it can no longer be accepted.
  expect((await accept(lower)).status).toBe(409);
  expect(await prices()).toEqual([950, 1000]);
  // A newer agreement replaces the buyer's earlier one, even though 920 is less than 950.
  await agree(buyer, 920);
  expect(await prices()).toEqual([920, 1000]);
  await order(buyer);
  expect((await totals(buyer))[0]).toBe(920);
});

// Each row lists steps as days to wait and the status to set, then the price the buyer should see.
// Day 40 counts as before the listing expires and day 50 as after. Two renewals 40 days apart
// reach day 80, where the agreement no longer holds.
test.each<[string, [days: number, change: string][], number]>([
  ['stays if the listing is renewed before it expires', [[40, 'renew']], 900],
  [
    'ends if the listing is renewed again and again',
    [
      [40, 'renew'],
      [40, 'renew'],
    ],
    1000,
  ],
  ['ends if the listing is renewed after it has expired', [[50, 'renew']], 1000],
  [
    'ends if the listing is sold and published again',
    [
      [0, 'sold'],
      [0, 'active'],
    ],
    1000,
  ],
])('an agreed price %s', async (_case, changes, price) => {
  const { buyer, agree, setStatus, prices, passDays } = openMarket();
  await agree(buyer, 900);
  for (const [days, change] of changes) {
    passDays(days);
    await setStatus(change);
  }
  // 1000 for the buyer means that the agreement has ended and the full price applies again.
  expect(await prices()).toEqual([price, 1000]);
});

test('a buyer with an agreed price pays less if the listing gets cheaper', async () => {
  const { buyer, seller, listing, agree, prices, passDays } = openMarket();
  await agree(buyer, 950);
  // 10 percent off 1000 is 900, which is also the floor. The buyer then pays the lower of 950 and
  // 900.
  const priceDrop = { pct: 10, days: 7, floor: 900 };
  await seller.call(`PUT listings/${listing}/options`, { priceDrop });
  // One day more than the 7 days of the price drop.
  passDays(8);
  expect(await prices()).toEqual([900, 900]);
});

test('only the last buyer who agreed on a price can buy a reserved listing', async () => {
  const { buyer, stranger, listing, agree, setStatus, prices, order, totals } = openMarket();
  await setStatus('reserved');
  expect(await prices()).toEqual([UNAVAILABLE, UNAVAILABLE]);
  // The order of these two matters: the buyer agrees last and gets the listing, although the
  // stranger agreed on more.
  await agree(stranger, 950);
  await agree(buyer, 900);
  expect(await prices()).toEqual([900, UNAVAILABLE]);
  expect((await order(stranger)).status).toBe(409);
  expect((await order(buyer)).status).toBe(200);
  expect((await totals(buyer))[0]).toBe(900);

  // Pays through the test method and confirms receipt, so that the sale is complete before the
  // seller publishes the listing again.
  const purchase = { action: 'escrow.create', listing, delivery: 'meetup', method: 'devtest' };
  const { payment } = await buyer.call('payments', { requestId: 'buy', ...purchase });
  await buyer.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  const [deal] = (await buyer.call('payments')).deals;
  expect(deal).toMatchObject({ title: 'كرسي', status: 'held' });
  const received = { action: 'escrow.action', id: deal.id, step: 'received' };
  await buyer.call('payments', { requestId: 'got', ...received });
  await setStatus('active');
  // The old agreements must not come back with the relisted item.
  expect(await prices()).toEqual([1000, 1000]);
});

test('nobody else can order a listing that is paid for, not even with an agreed price', async () => {
  const { buyer, stranger, listing, agree, order } = openMarket();
  await agree(buyer, 900);
  // The stranger pays without any agreement, while the buyer still holds one at 900.
  const purchase = { action: 'escrow.create', listing, delivery: 'meetup', method: 'devtest' };
  const { payment } = await stranger.call('payments', { requestId: 'buy', ...purchase });
  await stranger.call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  expect((await buyer.call(`listings/${listing}`)).listing.agreed_price).toBeUndefined();
  expect((await order(buyer)).status).toBe(409);
  // An agreement made after the payment does not open the listing either.
  await agree(buyer, 950);
  expect((await order(buyer)).status).toBe(409);
});

test('ordering a listing again after it was sold and relisted makes one new order at the full price', async () => {
  const { buyer, agree, order, setStatus, totals, passDays } = openMarket();
  await agree(buyer, 900);
  await order(buyer);
  await setStatus('sold');
  passDays(1);
  await setStatus('active');
  await order(buyer);
  // Repeats the order on purpose. A second new order would make the two latest totals 1000 and
  // 1000.
  await order(buyer);
  // The latest order comes first: the full price after relisting, then the 900 agreed before the
  // sale.
  expect((await totals(buyer)).slice(0, 2)).toEqual([1000, 900]);
});

/** @jest-environment node */
import { MINUTE } from '@/lib/durations';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';
import { isReserveMet, leastBid, newAuction, placeBid } from './bidding';

/**
 * Times in these tests start at 0, so a bid without a time is placed a full hour before the end
 * and doesn't extend the auction.
 */
const END = 60 * MINUTE;

type Bid = [bidder: number, amount: number, ceiling?: number, at?: number];

/**
 * Plays the bids in order on a new auction with a start price of 1000 and an increment of 50. The
 * expected prices below rest on these two numbers.
 */
function auctionAfter(bids: Bid[], reserve: number | null = null) {
  const auction = newAuction(1000, 50, END, reserve);
  for (const [bidder, amount, max, at = 0] of bids) placeBid(auction, { bidder, amount, max, at });
  return auction;
}

// Each case gives the bids, the expected leader and price, and sometimes a reserve price. In the
// second case, the limit of 2000 answers the bid of 1200 with 1250. In the third, the limit of
// 1220 is below 1250 and caps the answer.
test.each<[what: string, bids: Bid[], leader: number, price: number, reserve?: number]>([
  ['the first bid is taken at its amount, not at its limit', [[1, 1000, 2000]], 1, 1000],
  [
    'a higher limit outbids a new bid by one increment',
    [
      [1, 1000, 2000],
      [2, 1200],
    ],
    1,
    1250,
  ],
  [
    'automatic bids never exceed the limit',
    [
      [1, 1000, 1220],
      [2, 1200],
    ],
    1,
    1220,
  ],
  [
    'the earlier of two equal limits leads',
    [
      [1, 1000, 1500],
      [2, 1100, 1500],
    ],
    1,
    1500,
  ],
  [
    'a new bid with a higher limit leads by one increment',
    [
      [1, 1000, 1500],
      [2, 1100, 3000],
    ],
    2,
    1550,
  ],
  [
    'a bid above the other bidder’s limit leads at its amount',
    [
      [1, 1000, 1500],
      [2, 1800],
    ],
    2,
    1800,
  ],
  [
    'the leader’s own new bid doesn’t raise the price',
    [
      [1, 1000],
      [1, 1400],
    ],
    1,
    1000,
  ],
  [
    'the leader’s own new bid raises their limit',
    [
      [1, 1000],
      [1, 1400],
      [2, 1300],
    ],
    1,
    1350,
  ],
  ['a limit above the reserve price raises the bid to it', [[1, 1000, 3000]], 1, 2500, 2500],
  ['a limit below the reserve price leaves the bid as it is', [[1, 1000, 2400]], 1, 1000, 2500],
])('%s', (...[, bids, leader, price, reserve]) => {
  // Cases without a reserve price pass undefined, which the default turns into null.
  const auction = auctionAfter(bids, reserve);
  expect(auction.bids[0]).toMatchObject({ bidder: leader, amount: price });
  // Whatever automatic bids were added, the next bid must be one increment above the leading one.
  expect(leastBid(auction)).toBe(price + 50);
  expect(isReserveMet(auction)).toBe(reserve === undefined || price >= reserve);
});

// The least bid is 1050 here. 1100.5 is high enough but not a whole number, and gets the same
// message. In the last case the amount is fine, but the limit is below it.
test.each<[Bid, RegExp]>([
  [[2, 1049], /1,050/],
  [[2, 1100.5], /1,050/],
  [[2, NaN], /1,050/],
  [[2, 1200, 1100], /السقف/],
])(
  'after a bid of 1000, placeBid refuses %j (bidder, amount, limit) and changes nothing',
  (bid, reason) => {
    const auction = auctionAfter([[1, 1000]]);
    // A deep copy, because placeBid changes the auction and its list of bids in place. A plain
    // reference would always equal itself.
    const before = structuredClone(auction);
    const [bidder, amount, max] = bid;
    expect(() => placeBid(auction, { bidder, amount, max, at: 0 })).toThrow(reason);
    expect(auction).toEqual(before);
  },
);

test('late bids extend the auction, but only a limited number of times', () => {
  // Six minutes before the end is outside the last five, so the end doesn't move.
  expect(auctionAfter([[1, 1000, undefined, END - 6 * MINUTE]]).endsAt).toBe(END);
  const auction = auctionAfter([[1, 1000, undefined, END - MINUTE]]);
  // The new end is counted from the bid, not from the old end: one minute before END plus five
  // minutes gives four minutes after it.
  expect(auction.endsAt).toBe(END + 4 * MINUTE);
  // Places 28 more bids, each a millisecond before the current end. One of the ten extensions is
  // already used, so nine of these bids extend the auction by almost five minutes each, to about
  // 49 minutes after END. Without the maximum it would be well over two hours.
  for (let bid = 2; bid < 30; bid++) {
    placeBid(auction, { bidder: bid, amount: leastBid(auction), at: auction.endsAt - 1 });
  }
  expect(auction.endsAt).toBeLessThan(END + 60 * MINUTE);
});

test('an auction takes no bids while its listing is marked as sold', async () => {
  const market = createMarketplace();
  const { buyer, seller } = visitorsOf(market);
  const [id] = market.publish('سيارة\ncars-sale | 100000 | سموحة | seller | 2h | hatchback blue |');
  const auction = { increment: 50, hours: 72 };
  await seller.call(`PUT listings/${id}/options`, { auction });
  // Changes the status as the seller and then reads the auction as the buyer.
  const statusAfter = async (status: string) => {
    await seller.call(`PATCH my/listings/${id}`, { status });
    return (await buyer.call(`auctions/${id}`)).auction.status;
  };
  // The order of the steps matters: the bid has to be tried while the listing is sold. The auction
  // can be live again afterwards because its own stored status never changed.
  expect(await statusAfter('sold')).toBe('ended');
  await expect(buyer.call(`auctions/${id}`, { amount: 100_000 })).rejects.toThrow('انتهى المزاد.');
  expect(await statusAfter('active')).toBe('live');
});

import { groupThousands } from '@/lib/digits';
import { HIGHEST_PRICE } from '@/publish/options';

import { refuse } from '../http';

export interface Auction {
  startPrice: number;
  increment: number;
  /** Nobody wins below this price. */
  reserve: number | null;
  endsAt: number;
  extensions: number;
  /** Newest first, which is also the highest first. */
  bids: Bid[];
  /** The marketplace bids automatically for the leader up to this amount. */
  ceiling: number;
  status: 'live' | 'won' | 'ended';
  /** The conversation between the winner and the seller. */
  conversation: number | null;
}

export interface Bid {
  bidder: number;
  amount: number;
  at: number;
}

export interface NewBid extends Bid {
  /** The marketplace bids automatically for the bidder up to this amount. */
  max?: number | null;
}

export const EXTEND_MINUTES = 5;
export const MAX_EXTENSIONS = 10;

export const newAuction = (
  startPrice: number,
  increment: number,
  endsAt: number,
  reserve: number | null = null,
): Auction => ({
  startPrice,
  increment,
  reserve,
  endsAt,
  extensions: 0,
  bids: [],
  ceiling: 0,
  status: 'live',
  conversation: null,
});

export const leastBid = ({ bids, startPrice, increment }: Auction): number =>
  bids[0] ? bids[0].amount + increment : startPrice;

export const isReserveMet = ({ bids, reserve }: Auction): boolean =>
  reserve === null || (bids[0]?.amount ?? 0) >= reserve;

/** Places a bid, and bids automatically up to the bidders' limits. The bidder with the higher limit leads. */
export function placeBid(auction: Auction, { bidder, amount, max = null, at }: NewBid): void {
  const minAmount = leastBid(auction);
  if (!(Number.isSafeInteger(amount) && amount >= minAmount && amount <= HIGHEST_PRICE)) {
    refuse(400, `أقل مزايدة مقبولة الآن ${groupThousands(minAmount)}.`);
  }
  if (max !== null && !(Number.isSafeInteger(max) && max >= amount && max <= HIGHEST_PRICE)) {
    refuse(400, 'السقف التلقائي يجب ألا يقل عن مزايدتك.');
  }
  const { bids, increment, ceiling, reserve } = auction;
  const addBid = (bidderId: number, price: number) =>
    bids.unshift({ bidder: bidderId, amount: price, at });
  const limit = max ?? amount;
  const leader = bids[0];

  if (!leader) {
    addBid(bidder, amount);
    auction.ceiling = limit;
  } else if (leader.bidder === bidder) {
    // The leader doesn't outbid themselves. The new bid can only raise their limit.
    auction.ceiling = Math.max(ceiling, limit);
  } else if (limit > ceiling) {
    // The new bidder takes the lead, one increment above the old limit or at their own amount.
    if (ceiling > leader.amount) addBid(leader.bidder, ceiling);
    addBid(bidder, Math.max(amount, Math.min(limit, ceiling + increment)));
    auction.ceiling = limit;
  } else {
    // The leader stays in front, also if both limits are equal.
    addBid(bidder, limit);
    addBid(leader.bidder, Math.min(ceiling, limit + increment));
  }
  // If the leader's limit reaches the reserve price, their bid is raised to it at once.
  const highestBid = bids[0]!;
  if (reserve !== null && highestBid.amount < reserve && auction.ceiling >= reserve) {
    addBid(highestBid.bidder, reserve);
  }

  const isLate = auction.endsAt - at <= EXTEND_MINUTES * 60_000;
  if (isLate && auction.extensions < MAX_EXTENSIONS) {
    auction.extensions++;
    auction.endsAt = at + EXTEND_MINUTES * 60_000;
  }
}

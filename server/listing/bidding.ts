import { groupThousands } from '@/lib/digits';
import { HIGHEST_PRICE } from '@/publish/options';

import { refuse } from '../http';

export interface Auction {
  startPrice: number;
  increment: number;
  /** Below it nobody wins. */
  reserve: number | null;
  endsAt: number;
  extensions: number;
  /** Newest first, which is also the highest first. */
  bids: Bid[];
  /** How far the marketplace bids on for the leader. */
  ceiling: number;
  status: 'live' | 'won' | 'ended';
  /** Where the winner and the seller meet. */
  conversation: number | null;
}

export interface Bid {
  bidder: number;
  amount: number;
  at: number;
}

export interface Offer extends Bid {
  /** How far the marketplace may bid on for them. */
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

/** The least that the next bid may be. */
export const leastBid = ({ bids, startPrice, increment }: Auction): number =>
  bids[0] ? bids[0].amount + increment : startPrice;

export const reserveMet = ({ bids, reserve }: Auction): boolean =>
  reserve === null || (bids[0]?.amount ?? 0) >= reserve;

/**
 * Takes a bid, and bids on for whoever set the higher ceiling: one step above the other, no more.
 * Of two equal ceilings the earlier one leads. The leader's own new bid only raises their ceiling.
 */
export function placeBid(auction: Auction, { bidder, amount, max = null, at }: Offer): void {
  const least = leastBid(auction);
  if (!(Number.isSafeInteger(amount) && amount >= least && amount <= HIGHEST_PRICE)) {
    refuse(400, `أقل مزايدة مقبولة الآن ${groupThousands(least)}.`);
  }
  if (max !== null && !(Number.isSafeInteger(max) && max >= amount && max <= HIGHEST_PRICE)) {
    refuse(400, 'السقف التلقائي يجب ألا يقل عن مزايدتك.');
  }
  const { bids, increment, ceiling, reserve } = auction;
  const record = (who: number, sum: number) => bids.unshift({ bidder: who, amount: sum, at });
  const limit = max ?? amount;
  const leader = bids[0];

  if (leader && leader.bidder === bidder) {
    auction.ceiling = Math.max(ceiling, limit);
  } else if (!leader || limit > ceiling) {
    if (leader && ceiling > leader.amount) record(leader.bidder, ceiling);
    record(bidder, leader ? Math.max(amount, Math.min(limit, ceiling + increment)) : amount);
    auction.ceiling = limit;
  } else {
    record(bidder, limit);
    record(leader.bidder, Math.min(ceiling, limit + increment));
  }
  // Nobody should lose for a reserve that their ceiling covers.
  const top = bids[0]!;
  if (reserve !== null && top.amount < reserve && auction.ceiling >= reserve) {
    record(top.bidder, reserve);
  }

  const late = auction.endsAt - at <= EXTEND_MINUTES * 60_000;
  if (late && auction.extensions < MAX_EXTENSIONS) {
    auction.extensions++;
    auction.endsAt = at + EXTEND_MINUTES * 60_000;
  }
}

import { flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

/** A listing's auction as the viewer may see it. Amounts are whole units of its currency. */
export type AuctionState = Read<typeof readAuctionState>;
const readAuctionState = record({
  /** "live" during the bidding, "won" if there is a winner. Any other value means that nobody won. */
  status: text,
  /** A late bid extends the auction. */
  ends_at: text,
  /** The highest bid; null before the first. */
  current: orNull(number),
  start_price: number,
  /** The minimum amount of the next bid; 0 if nobody can bid any more. */
  min_next: or(number, 0),
  min_increment: or(number, 0),
  bids_count: or(number, 0),
  bidders: or(number, 0),
  has_reserve: or(flag, false),
  reserve_met: or(flag, false),
  /** Sent to the owner only. */
  reserve_price: maybe(number),
  is_owner: or(flag, false),
  /** Whether the viewer has the highest bid. */
  leading: or(flag, false),
  /** The server raises the viewer's bid up to this amount. */
  my_ceiling: orNull(number),
  extend_minutes: or(number, 0),
  /** 0 for no limit. */
  max_extensions: or(number, 0),
  winner: orNull(
    record({
      name: text,
      final_price: number,
      /** The id of the conversation between the owner and the winner; only for these two. */
      conv_id: maybe(number),
    }),
  ),
  bids: list(record({ bidder: text, amount: number, at: text, mine: or(flag, false) })),
});

export const readAuction = record({ auction: readAuctionState });

/** The reply to a bid. `leading` is false if another bidder's limit is higher. */
export const readBidResult = record({ auction: readAuctionState, leading: maybe(flag) });

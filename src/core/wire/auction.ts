import { flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

/** One listing's auction as its viewer may see it. Amounts are whole units of its currency. */
export type AuctionState = Read<typeof readAuctionState>;
const readAuctionState = record({
  /** "live" while bidding runs, "won" with a winner; anything else ended without one. */
  status: text,
  /** Moves when a late bid extends the auction. */
  ends_at: text,
  /** The highest bid; null before the first. */
  current: orNull(number),
  start_price: number,
  /** The least that the next bid may be; 0 once there is none. */
  min_next: or(number, 0),
  min_increment: or(number, 0),
  bids_count: or(number, 0),
  bidders: or(number, 0),
  has_reserve: or(flag, false),
  reserve_met: or(flag, false),
  /** For the owner only. */
  reserve_price: maybe(number),
  is_owner: or(flag, false),
  /** The viewer holds the highest bid. */
  leading: or(flag, false),
  /** How far the server bids on for the viewer. */
  my_ceiling: orNull(number),
  extend_minutes: or(number, 0),
  /** 0 where there is no limit. */
  max_extensions: or(number, 0),
  winner: orNull(
    record({
      name: text,
      final_price: number,
      /** The hand-over conversation, for those who may open it. */
      conv_id: maybe(number),
    }),
  ),
  bids: list(record({ bidder: text, amount: number, at: text, mine: or(flag, false) })),
});

export const readAuction = record({ auction: readAuctionState });

/** After a bid; `leading` is false when somebody's ceiling already outbids it. */
export const readBidResult = record({ auction: readAuctionState, leading: maybe(flag) });

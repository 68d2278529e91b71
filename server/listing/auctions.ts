/*
 * Shows auctions, takes bids and settles the auctions whose time is up. A request looks up the
 * listing and its auction, and a bid that passes the checks on the bidder goes through placeBid,
 * after which the listing's price follows the highest bid. An auction is stored under the id of
 * its listing, and its effective status depends on both. closeAuctions has to be called for an
 * auction to get its final status, and it is also what brings winner and seller together.
 */
import { Hono } from 'hono';

import type { AuctionState } from '@/core/wire/auction';
import { groupThousands } from '@/lib/digits';
import { HOUR } from '@/lib/durations';
import { currencyLabel, regions } from '@/locale/markets';
import type { ListingOptions } from '@/publish/options';

import { addMessage, openConversation } from '../chat/talk';
import { fields, iso, member, refuse, type Call, type HonoEnv } from '../http';
import { notify } from '../notices';
import { hasBlocked, type Account, type Listing, type State } from '../state';
import {
  EXTEND_MINUTES,
  isReserveMet,
  leastBid,
  MAX_EXTENSIONS,
  newAuction,
  placeBid,
  type Auction,
  type NewBid,
} from './bidding';
import { listingOr404 } from './listings';

export function auctions(state: State): Hono<HonoEnv> {
  // Refuses with 404 in both cases, a missing listing and a listing without an auction, so the
  // routes can use both values without further checks.
  const auctionOr404 = (call: Call) => {
    const listing = listingOr404(state, call.req.param('id'));
    const auction = state.auctions.get(listing.id);
    return { listing, auction: auction ?? refuse(404, 'لا يوجد مزاد على هذا الإعلان.') };
  };

  return new Hono<HonoEnv>()
    .get('/api/m/auctions/:id', (call) => {
      const { listing, auction } = auctionOr404(call);
      return call.json({ auction: auctionStateFor(state, call.get('viewer'), listing, auction) });
    })
    .post('/api/m/auctions/:id', async (call) => {
      const { listing, auction } = auctionOr404(call);
      const bidder = member(call);
      const { amount, max } = await fields(call);
      if (listing.sellerId === bidder.id) refuse(403, 'لا يمكنك المزايدة على إعلانك.');
      if (hasBlocked(state, listing.sellerId, bidder.id)) {
        refuse(403, 'لا يمكنك المزايدة على هذا الإعلان.');
      }
      // Asks statusOf, not the stored status, because the auction of a sold listing is still
      // stored as live.
      if (statusOf(listing, auction) !== 'live') refuse(409, 'انتهى المزاد.');
      // The fields may hold anything. An amount that isn't a number becomes NaN, which placeBid
      // refuses. A missing max must stay null, as Number(null) would be 0, a limit below the bid.
      bid(listing, auction, {
        bidder: bidder.id,
        amount: Number(amount),
        max: max === null || max === undefined ? null : Number(max),
        at: state.now(),
      });
      // Built after the bid, so it shows the outcome: a bidder can be outbid at once by the
      // leader's limit, and leading is then false.
      const auctionState = auctionStateFor(state, bidder, listing, auction);
      return call.json({ auction: auctionState, leading: auctionState.leading });
    });
}

/** The auction's current status. It counts as ended while its listing isn't active. */
const statusOf = (listing: Listing, { status }: Auction): Auction['status'] =>
  status === 'live' && listing.status !== 'active' ? 'ended' : status;

/** Places a bid. The highest one becomes the listing's price. */
export function bid(listing: Listing, auction: Auction, newBid: NewBid): void {
  // A refused bid throws here before the auction has changed, so the price below stays as it was,
  // too.
  placeBid(auction, newBid);
  // The front bid needn't be the new one. If the leader has 1000 with a limit of 2000 and the
  // increment is 50, a rival bid of 1200 makes the price 1250.
  listing.price = auction.bids[0]?.amount ?? listing.price;
}

export function startAuction(
  state: State,
  listing: Listing,
  { increment, hours, reserve }: NonNullable<ListingOptions<number>['auction']>,
): void {
  const end = state.now() + hours * HOUR;
  // Keeps the current price as the start price in the auction, since bids will overwrite the
  // listing's own price.
  state.auctions.set(listing.id, newAuction(listing.price, increment, end, reserve));
  listing.attrs._auction = '1';
}

/** Ends the auctions whose time is up, and opens a conversation between winner and seller. */
export function closeAuctions(state: State): void {
  const now = state.now();
  for (const [id, auction] of state.auctions) {
    // An auction that ends exactly now is closed. Those already won or ended are skipped, so
    // repeated calls don't notify anybody twice.
    if (auction.status !== 'live' || auction.endsAt > now) continue;
    const listing = state.listings.get(id);
    const highestBid = auction.bids[0];
    // Without bids, below the reserve price, or with a listing that is gone or not active, the
    // auction ends without a winner.
    const hasWinner = highestBid && isReserveMet(auction) && listing?.status === 'active';
    auction.status = hasWinner ? 'won' : 'ended';
    if (hasWinner) connectWinner(state, listing, auction, highestBid.bidder, highestBid.amount);
  }
}

function connectWinner(
  state: State,
  listing: Listing,
  auction: Auction,
  winnerId: number,
  price: number,
) {
  const conversation = openConversation(state, listing.id, winnerId);
  // Kept so that auctionStateFor can lead the winner and the seller to their conversation.
  auction.conversation = conversation.id;
  // The listing stays active but is marked as reserved. The seller can undo this with the
  // unreserved change.
  listing.attrs._reserved = true;
  const priceText = `${groupThousands(price)} ${currencyLabel(regions[listing.market].currency)}`;
  // Written in the seller's name and dated to the end of the auction, which may be earlier than
  // the run that closes it.
  addMessage(state, conversation, {
    sender: listing.sellerId,
    body: `انتهى المزاد وفزت به بمبلغ ${priceText}. نتفق هنا على المعاينة والتسليم.`,
    at: auction.endsAt,
  });
  const route = `/chat/${conversation.id}`;
  const title = 'انتهى المزاد بفائز';
  const notice = {
    title,
    body: `${listing.title} · ${priceText}`,
    route,
    kind: 'orders',
    tab: 'orders',
    priority: 1,
    icon: 'offer',
    image: listing.images[0] ?? null,
  } as const;
  // Both sides get the same notice, so its text must not address either of them.
  notify(state, winnerId, notice);
  notify(state, listing.sellerId, notice);
}

function auctionStateFor(
  state: State,
  viewer: Account | null,
  listing: Listing,
  auction: Auction,
): AuctionState {
  const { bids, ceiling, reserve, startPrice, increment, conversation } = auction;
  const status = statusOf(listing, auction);
  const highestBid = bids[0];
  const isOwner = viewer?.id === listing.sellerId;
  // With neither a bid nor a signed-in viewer, both ids would be undefined and so count as equal.
  // The first test prevents that.
  const isLeading = highestBid !== undefined && highestBid.bidder === viewer?.id;
  // What is returned depends on the viewer. Everybody learns whether there is a reserve price and
  // whether it is met, but only the owner gets its amount. The automatic limit goes only to the
  // leader, and only while it is above their current bid. The conversation is for the owner and
  // the winner.
  return {
    status,
    ends_at: iso(auction.endsAt),
    current: highestBid?.amount ?? null,
    start_price: startPrice,
    min_next: leastBid(auction),
    min_increment: increment,
    bids_count: bids.length,
    bidders: new Set(bids.map(({ bidder }) => bidder)).size,
    has_reserve: reserve !== null,
    reserve_met: isReserveMet(auction),
    ...(isOwner && reserve !== null && { reserve_price: reserve }),
    is_owner: isOwner,
    leading: isLeading,
    my_ceiling: isLeading && ceiling > highestBid.amount ? ceiling : null,
    extend_minutes: EXTEND_MINUTES,
    max_extensions: MAX_EXTENSIONS,
    winner:
      status === 'won' && highestBid
        ? {
            name: shortName(state, highestBid.bidder),
            final_price: highestBid.amount,
            ...((isOwner || isLeading) && conversation !== null && { conv_id: conversation }),
          }
        : null,
    bids: bids.map(({ bidder, amount, at }) => ({
      bidder: shortName(state, bidder),
      amount,
      at: iso(at),
      mine: bidder === viewer?.id,
    })),
  };
}

/** Everybody sees the bidders, so only a first name and an initial are shown. */
function shortName(state: State, id: number): string {
  // Only the first two words of the name count: the first is shown whole, the second as its
  // initial. A name of one word is shown as it is.
  const [first = '', last = ''] = (state.accounts.get(id)?.name ?? 'حساب محذوف').split(' ');
  return last ? `${first} ${last[0]}.` : first;
}

/*
 * Lets members auction their own offers and bid on those of others. An auction is open until it is
 * cancelled or `endAuction` settles it, and `isRunning` and `shouldEnd` divide the open ones by
 * time, so a late bid is refused even if the auction hasn't been settled yet. Each bid must exceed
 * the one before it, so the last entry of `bids` is the highest, and the bidding, the settling and
 * the notices rely on that order.
 */
import { money } from '@/core/amounts';
import { isOfferOpen } from '@/shop/rules/sales';

import { refuse } from '../../http';
import type { Context } from '../part';
import type { StoredAuction } from './database';
import { comingTime, wholeNumber } from './input';
import { addNotice } from './notices';
import type { HubPart } from './part';

/** Trial auctions: no goods are reserved, and bids aren't binding. */
export const auctions: HubPart = {
  actions: {
    'hub.auction'(context, input) {
      const { db, me, now, newId } = context;
      const offer = db.offers.find((offer) => offer.id === input.offer && offer.seller === me.id);
      if (!offer || !isOfferOpen(offer, now) || !offer.stock) {
        return refuse(400, 'اختر سلعة متاحة من مخزونك.');
      }
      // An offer can have one open auction at a time. Cancelled, closed and awarded ones don't
      // stand in the way of a new one.
      const isAuctioned = db.hub.auctions.some(
        (auction) => auction.offer === offer.id && auction.status === 'open',
      );
      if (isAuctioned) refuse(409, 'يوجد مزاد قائم لهذه السلعة.');
      db.hub.auctions.unshift({
        id: newId(),
        offer: offer.id,
        title: offer.title,
        status: 'open',
        owner: me.id,
        currency: offer.currency,
        start: wholeNumber(input.start, 1),
        reserve: wholeNumber(input.reserve, 0),
        increment: wholeNumber(input.increment, 1),
        ends: comingTime(context, input.ends),
        bids: [],
      });
    },

    'hub.auction.cancel'({ db, me, now }, { id }) {
      const auction = db.hub.auctions.find(
        (auction) => auction.id === id && auction.owner === me.id,
      );
      if (!auction || !isRunning(auction, now)) return refuse(409, 'المزاد غير متاح.');
      // The owner can withdraw only until the first bid arrives.
      if (auction.bids.length) refuse(409, 'لا يمكن إلغاء مزاد عليه عروض.');
      auction.status = 'cancelled';
    },

    'hub.bid'(context, input) {
      const { db, me, now } = context;
      const auction = db.hub.auctions.find((auction) => auction.id === input.id);
      if (!auction || auction.owner === me.id || !isRunning(auction, now)) {
        return refuse(409, 'المزاد غير متاح.');
      }
      const highestBid = auction.bids.at(-1);
      // Keeps bidders from raising their own price.
      if (highestBid?.bidder === me.id) refuse(409, 'أنت صاحب أعلى عرض بالفعل.');
      if (input.consent !== true) refuse(400, 'أكد أن العرض تجربة غير ملزمة.');
      const amount = wholeNumber(input.amount, 1);
      // The first bid may equal the starting price. With a start of 10000 and an increment of
      // 1000, the first bid needs 10000 and, if it is exactly that, the next needs 11000.
      const minBid = highestBid ? highestBid.amount + auction.increment : auction.start;
      if (amount < minBid) {
        refuse(400, `أقل مزايدة مقبولة الآن ${money(minBid, auction.currency)}.`);
      }
      auction.bids.push({ bidder: me.id, amount });
      // `highestBid` was read before the push, so this tells the member who has just been outbid.
      if (highestBid) addNotice(context, highestBid.bidder, 'زايد غيرك على عرضك', auction.title);
    },
  },

  // Open auctions are shown to everyone, ended ones only to the owner and those who bid. The
  // reserve is taken out for every member, and bidders' ids are replaced by whether the bid is the
  // viewer's own.
  dataFor: ({ db, me }) => ({
    auctions: db.hub.auctions
      .filter(
        ({ status, owner, bids }) =>
          status === 'open' || owner === me.id || bids.some(({ bidder }) => bidder === me.id),
      )
      .map(({ offer: _offer, reserve: _reserve, bids, ...auction }) => ({
        ...auction,
        bids: bids.map(({ amount, bidder }) => ({ amount, mine: bidder === me.id })),
      })),
  }),
};

const isRunning = ({ status, ends }: StoredAuction, now: string) => status === 'open' && ends > now;

/**
 * The exact counterpart of `isRunning` for open auctions: at the moment `ends` equals `now`,
 * bidding is over and the auction is due.
 */
export const shouldEnd = ({ status, ends }: StoredAuction, now: string) =>
  status === 'open' && ends <= now;

/** The highest bid wins if it reaches the reserve price. */
export function endAuction(context: Context, id: StoredAuction['id']): void {
  // Expects the id of an existing auction that is due; neither its status nor its time is checked
  // here.
  const auction = context.db.hub.auctions.find((auction) => auction.id === id)!;
  const highestBid = auction.bids.at(-1);
  // A bid equal to the reserve wins: with a reserve of 30000, 30000 is awarded and 29999 only
  // closes the auction.
  if (!highestBid || highestBid.amount < auction.reserve) {
    auction.status = 'closed';
    return;
  }
  auction.status = 'awarded';
  auction.winner = highestBid.bidder;
  addNotice(context, highestBid.bidder, 'أنت صاحب أعلى عرض في مزاد انتهى', auction.title);
}

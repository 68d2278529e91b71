import { Hono } from 'hono';

import { isAuction, STOCK_CATEGORY } from '@/classifieds/sellingOptions';
import { DAY } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';

import { sectionOf } from '../categories';
import { fields, member, refuse, UNKNOWN_ACTION, type HonoEnv } from '../http';
import type { Listing, State } from '../state';
import { listingOr404 } from './listings';

/** Sellers who haven't confirmed their stock for this long are asked about it. */
const ASK_AFTER_MS = 10 * DAY;

/** Sellers confirm that their goods are still in stock, and buyers report whether they are. */
export function stock(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>().post('/api/m/listings/:id/availability', async (call) => {
    const { id: myId } = member(call);
    const listing = listingOr404(state, call.req.param('id'));
    const { action, respondToDemand } = await fields(call);
    const isForSeller = action === 'confirm' || action === 'mute_reminder';
    const isForBuyers = action === 'available' || action === 'unavailable';
    if (!isForSeller && !isForBuyers) refuse(400, UNKNOWN_ACTION);
    const isAllowed = listing.sellerId === myId ? isForSeller : isForBuyers;
    if (!isAllowed) refuse(403, 'هذا الإجراء غير متاح لك.');
    if (action === 'confirm') listing.confirmedAt = state.now();
    if (action === 'unavailable') listing.confirmedAt = null;
    if (action === 'mute_reminder') listing.reminderMuted = true;
    if (respondToDemand === true) state.demand.get(listing.market)?.answered.add(myId);
    return call.json({});
  });
}

/** The listing whose stock has been unconfirmed for longest, if its owner should be asked about it. */
export function listingToConfirm(state: State, listings: Listing[]): { id: number } | null {
  const lastConfirmed = ({ confirmedAt, createdAt }: Listing) =>
    Math.max(confirmedAt ?? 0, createdAt);
  const [oldestListing] = listings
    .filter((listing) => isInStock(listing) && !listing.reminderMuted)
    .sort((a, b) => lastConfirmed(a) - lastConfirmed(b));
  return oldestListing && state.now() - lastConfirmed(oldestListing) > ASK_AFTER_MS
    ? { id: oldestListing.id }
    : null;
}

/** Remembers that a search for goods in stock found nothing. */
export function noteDemand(state: State, market: MarketCode): void {
  if (!recentDemand(state, market)) {
    state.demand.set(market, { at: state.now(), answered: new Set() });
  }
}

/** Whether the seller has stock for a recent search without results, and hasn't responded yet. */
export function couldMeetDemand(state: State, market: MarketCode, listings: Listing[]): boolean {
  const demand = recentDemand(state, market);
  if (!demand) return false;
  return listings.some((listing) => isInStock(listing) && !demand.answered.has(listing.sellerId));
}

function recentDemand(state: State, market: MarketCode) {
  const demand = state.demand.get(market);
  return demand && state.now() - demand.at < 7 * DAY ? demand : undefined;
}

const isInStock = ({ status, sub, attrs }: Listing): boolean =>
  status === 'active' &&
  !attrs._reserved &&
  !isAuction(attrs) &&
  sectionOf(sub).cat.slug === STOCK_CATEGORY;

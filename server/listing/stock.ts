import { Hono } from 'hono';

import { isAuction, STOCK_CATEGORY } from '@/catalog/sellingOptions';
import { DAY } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';

import { sectionOf } from '../catalogue';
import { fields, member, refuse, type Caller } from '../http';
import type { Listing, State } from '../state';
import { listingOr404 } from './listings';

/** Stock that nobody confirmed for so long may have gone. */
const DOUBT = 10 * DAY;

/** Whether goods are still there, as their owners and those who asked tell. */
export function stock(state: State): Hono<Caller> {
  return new Hono<Caller>().post('/api/m/listings/:id/availability', async (call) => {
    const { id } = member(call);
    const listing = listingOr404(state, call.req.param('id'));
    const { action, respondToDemand } = await fields(call);
    const byOwner = action === 'confirm' || action === 'mute_reminder';
    if (!byOwner && action !== 'available' && action !== 'unavailable') {
      refuse(400, 'إجراء غير معروف.');
    }
    if (byOwner !== (listing.sellerId === id)) refuse(403, 'هذا الإجراء غير متاح لك.');
    if (action === 'confirm') listing.confirmedAt = state.now();
    if (action === 'unavailable') listing.confirmedAt = null;
    if (action === 'mute_reminder') listing.reminderMuted = true;
    if (respondToDemand === true) state.demand.get(listing.market)?.answered.add(id);
    return call.json({});
  });
}

/** The listing whose owner should say whether it is still there: the one in doubt for longest. */
export function doubted(state: State, own: Listing[]): { id: number } | null {
  const heardOf = ({ confirmedAt, createdAt }: Listing) => Math.max(confirmedAt ?? 0, createdAt);
  const [oldest] = own
    .filter((listing) => inStock(listing) && !listing.reminderMuted)
    .sort((a, b) => heardOf(a) - heardOf(b));
  return oldest && state.now() - heardOf(oldest) > DOUBT ? { id: oldest.id } : null;
}

/** Somebody searched for such goods in vain. */
export function noteDemand(state: State, market: MarketCode): void {
  if (!recentDemand(state, market)) {
    state.demand.set(market, { at: state.now(), answered: new Set() });
  }
}

/** Whether this seller could help those who searched in vain, and hasn't yet. */
export function couldAnswer(state: State, market: MarketCode, own: Listing[]): boolean {
  const demand = recentDemand(state, market);
  if (!demand) return false;
  return own.some((listing) => inStock(listing) && !demand.answered.has(listing.sellerId));
}

function recentDemand(state: State, market: MarketCode) {
  const demand = state.demand.get(market);
  return demand && state.now() - demand.at < 7 * DAY ? demand : undefined;
}

const inStock = ({ status, sub, attrs }: Listing): boolean =>
  status === 'active' &&
  !attrs._reserved &&
  !isAuction(attrs) &&
  sectionOf(sub).cat.slug === STOCK_CATEGORY;

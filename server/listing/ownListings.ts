/*
 * Lets sellers list, change and measure their own listings and checks a draft for duplicates. A
 * change of status is looked up by name in CHANGES, which says from which statuses it is possible
 * and how it alters the listing, and the chats are told afterwards. relist is the shared way back
 * to the market for renewing and reactivating. Deleted listings stay in the state but are left out
 * here.
 */
import { Hono } from 'hono';

import type { ListingMetrics, OwnListings } from '@/core/wire/ownListings';
import { hasKey } from '@/lib/collections';
import { readWhole } from '@/lib/digits';

import { announceInChats } from '../chat/listingNews';
import { fields, idOf, iso, member, refuse, text, UNKNOWN_ACTION, type HonoEnv } from '../http';
import { recordWriter } from '../records';
import type { Account, Listing, ListingStatus, State } from '../state';
import { duplicatesOf } from './duplicates';
import { expiryOf, LIFESPAN_MS } from './lifespan';
import { listingOr404, ownListing } from './listings';
import { couldMeetDemand, listingToConfirm } from './stock';

interface Change {
  /** The change is possible only if the listing has one of these statuses. */
  from: readonly ListingStatus[];
  /** Makes the listing available to other buyers again. */
  frees?: true;
  /**
   * Changes the listing in place. The route has checked the owner and the status before, so this
   * does no checks.
   */
  apply: (listing: Listing, now: number) => void;
}

/** The changes behind the buttons on the seller's own listings. */
const CHANGES = {
  renew: { from: ['active', 'expired'], apply: relist },
  active: { from: ['active', 'sold'], frees: true, apply: relist },
  sold: {
    from: ['active'],
    // A sold listing is no longer merely reserved, so the mark goes. Otherwise it would still be
    // there after a return to active.
    apply(listing) {
      listing.status = 'sold';
      delete listing.attrs._reserved;
    },
  },
  reserved: {
    from: ['active'],
    apply({ attrs }) {
      attrs._reserved = true;
    },
  },
  unreserved: {
    from: ['active'],
    frees: true,
    apply({ attrs }) {
      delete attrs._reserved;
    },
  },
  deleted: {
    from: ['active', 'sold', 'expired', 'moderated'],
    // Only the status changes. No entry starts from deleted, so there is no way back through these
    // changes.
    apply(listing) {
      listing.status = 'deleted';
    },
  },
} satisfies Record<string, Change>;

export const canRenew = ({ status }: Listing): boolean =>
  CHANGES.renew.from.some((allowedStatus) => allowedStatus === status);

export function relist(listing: Listing, now: number): void {
  // A listing that comes back on the market starts without agreed prices. If it never left, only those older
  // than the lifespan of a listing are dropped.
  const since = listing.status === 'active' ? now - LIFESPAN_MS : now;
  // For an active listing, a price agreed 10 days ago stays and one agreed 50 days ago goes, as
  // the lifespan is 45 days. For a sold or expired one, all prices agreed up to now go.
  listing.agreed = listing.agreed.filter(({ at }) => at > since);
  // Has to come before the status is set, as it depends on the old one. Renewing an active listing
  // therefore leaves backSince alone.
  if (listing.status !== 'active') listing.backSince = now;
  listing.status = 'active';
  // Starts a new lifespan, since expiryOf counts from createdAt, and moves the listing to the top
  // of lists sorted by date.
  listing.createdAt = now;
}

export function ownListings(state: State): Hono<HonoEnv> {
  const listingsOf = ({ id }: Account): Listing[] =>
    [...state.listings.values()].filter(
      ({ sellerId, status }) => sellerId === id && status !== 'deleted',
    );

  return new Hono<HonoEnv>()
    .get('/api/m/my/listings', (call) => {
      const me = member(call);
      const toRecord = recordWriter(state, me);
      const market = call.get('market');
      // Includes listings that were written in this market but are shown in another one.
      const listings = listingsOf(me).filter(({ market: listingMarket, attrs }) =>
        [listingMarket, attrs._from].includes(market),
      );
      // The sort works in place on the filtered copy, so the order in the state isn't touched. It
      // runs before the two calls below, which therefore get the listings newest first.
      return call.json({
        items: listings
          .sort((a, b) => b.createdAt - a.createdAt)
          .map((listing) => ({
            ...toRecord(listing),
            views: listing.views,
            expires_at: iso(expiryOf(listing)),
          })),
        demand: couldMeetDemand(state, market, listings),
        reminder: listingToConfirm(state, listings),
      } satisfies OwnListings);
    })

    .patch('/api/m/my/listings/:id', async (call) => {
      const listing = ownListing(state, call, call.req.param('id'));
      const { status } = await fields(call);
      // The status in the request is the name of a change, not necessarily a status of a listing:
      // renew and reserved, for example, both leave an active listing active.
      if (!hasKey(CHANGES, status)) refuse(400, UNKNOWN_ACTION);
      const change: Change = CHANGES[status];
      // Catches buttons on an outdated screen, for example renewing a listing that has been sold
      // in the meantime.
      if (!change.from.includes(listing.status)) {
        refuse(409, 'تغيّرت حالة الإعلان. حدّث القائمة وحاول مجددًا.');
      }
      // A paid listing belongs to a protected sale, so it can't be offered to other buyers again.
      // Marking it as sold is still possible.
      if (change.frees && listing.paid) {
        refuse(409, 'تم بيعه بحماية تافريو. تابع البيع من «صفقاتي المحمية».');
      }
      change.apply(listing, state.now());
      announceInChats(state, listing, status);
      return call.json({});
    })

    .post('/api/m/listings/check', async (call) => {
      const me = member(call);
      const { title, sub, price, exclude } = await fields(call);
      // Leaves out the listing that is being edited, which would otherwise be its own duplicate,
      // and sold ones, which no longer compete with the draft.
      const otherListings = listingsOf(me).filter(
        ({ id, status }) => status !== 'sold' && id !== idOf(exclude),
      );
      // A price that can't be read becomes 0. That is near no price but 0, so duplicatesOf then
      // asks for titles that are 75% alike instead of 50%.
      const draft = { title: text(title), sub: text(sub), price: readWhole(String(price)) || 0 };
      return call.json({ duplicates: duplicatesOf(draft, otherListings) });
    })

    .get('/api/m/metrics', (call) => {
      const { id, views, calls } = ownListing(state, call, call.req.query('listing'));
      const conversations = [...state.conversations.values()].filter(
        ({ listing }) => listing === id,
      );
      const messages = conversations.flatMap(({ messages }) => messages);
      // A buyer counts as one lead, however many conversations they have about the listing.
      // Messages from both sides count, except those of the system.
      return call.json({
        views,
        calls,
        leads: new Set(conversations.map(({ buyer }) => buyer)).size,
        messages: messages.filter(({ kind }) => kind !== 'system').length,
      } satisfies ListingMetrics);
    })

    .post('/api/m/calls', async (call) => {
      listingOr404(state, (await fields(call)).listing).calls++;
      return call.json({});
    });
}

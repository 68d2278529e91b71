/*
 * Routes for the seller's side of listings: the list of their own, the buttons that change one,
 * and its view and call counts, plus the route that counts calls. Everything is read from and
 * written to the listings in `state`, so a change shows in the next answer. A change runs through
 * `CHANGES` and is then passed on to `tellTalkers`.
 */
import { Hono } from 'hono';

import { hasKey } from '@/lib/collections';

import { tellTalkers } from './chat/listingNews';
import { fields, iso, member, refuse, type Caller } from './http';
import { listingOr404, ownListing } from './listings';
import { recordWriter } from './records';
import type { Listing, State } from './state';

/**
 * 45 days in milliseconds. The end date isn't stored but computed as `createdAt + LIFE`.
 */
const LIFE = 45 * 86_400_000;

/** What the owner's buttons do to a listing. */
const CHANGES = {
  active: (listing) => void (listing.status = 'active'),
  sold: (listing) => void (listing.status = 'sold'),
  deleted: (listing) => void (listing.status = 'deleted'),
  // Reserving is a flag beside the status, so the other changes leave it as it is.
  reserved: ({ attrs }) => void (attrs._reserved = true),
  unreserved: ({ attrs }) => void delete attrs._reserved,
  // Moving `createdAt` gives the listing a full 45 days again and puts it at the top of the list
  // below.
  renew(listing, now) {
    listing.status = 'active';
    listing.createdAt = now;
  },
} satisfies Record<string, (listing: Listing, now: number) => void>;

/** A seller's own listings. */
export function ownListings(state: State): Hono<Caller> {
  return new Hono<Caller>()
    .get('/api/m/my/listings', (call) => {
      const me = member(call);
      const record = recordWriter(state, me);
      // Deleted listings stay in `state`, so they have to be filtered out here.
      const items = [...state.listings.values()]
        .filter(
          ({ sellerId, status, market }) =>
            sellerId === me.id && status !== 'deleted' && market === call.get('market'),
        )
        .sort((a, b) => b.createdAt - a.createdAt)
        .map((listing) => ({
          ...record(listing),
          views: listing.views,
          expires_at: iso(listing.createdAt + LIFE),
        }));
      return call.json({ items, demand: null, reminder: null });
    })

    .patch('/api/m/my/listings/:id', async (call) => {
      const listing = ownListing(state, call, call.req.param('id'));
      const { status } = await fields(call);
      if (!hasKey(CHANGES, status)) refuse(400, 'حالة غير معروفة.');
      // The change comes first, so that `tellTalkers` gets the listing in its new state.
      CHANGES[status](listing, state.now());
      tellTalkers(state, listing, status);
      return call.json({});
    })

    .get('/api/m/metrics', (call) => {
      const listing = ownListing(state, call, call.req.query('listing'));
      return call.json({ views: listing.views, calls: listing.calls, leads: 0, messages: 0 });
    })

    .post('/api/m/calls', async (call) => {
      listingOr404(state, (await fields(call)).listing).calls++;
      return call.json({});
    });
}

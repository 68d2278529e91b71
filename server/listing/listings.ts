/*
 * Serves the page of a listing with its comments, and keeps each account's favourites and recently
 * viewed listings. It also holds the lookups listingOr404 and ownListing, which other routes use
 * to turn an id from a request into a listing or a refusal. Who is looking matters throughout:
 * blocked accounts and listings stopped by the staff are filtered for the viewer at the time of
 * reading, while the stored sets keep their ids. Those sets rely on insertion order to list the
 * latest first.
 */
import { Hono } from 'hono';

import type { ListingPageData } from '@/core/wire/listing';
import { contactOf } from '@/publish/contact';

import { visiblePhone } from '../account/privacy';
import { agreedPrice } from '../chat/offers';
import { fields, idOf, iso, member, refuse, text, type Call, type HonoEnv } from '../http';
import { priceLevels } from '../priceLevels';
import { businessOf, recordWriter, sellerName, shopName } from '../records';
import {
  getOrCreate,
  hasBlocked,
  isHidden,
  type Account,
  type Listing,
  type State,
} from '../state';

/**
 * Takes an id of any type. One that idOf can't read is looked up as 0 and ends in the same 404 as
 * an unknown or deleted listing. Listings stopped by the staff are still returned, so callers that
 * must hide them have to check that themselves.
 */
export function listingOr404(state: State, id: unknown): Listing {
  const listing = state.listings.get(idOf(id) ?? 0);
  if (!listing || listing.status === 'deleted') refuse(404, 'الإعلان غير موجود أو حُذف.');
  return listing;
}

/**
 * Checks in this order: signed in, listing exists, listing belongs to the account. Changes by a
 * seller start here, so the caller needs no check of its own.
 */
export function ownListing(state: State, call: Call, id: unknown): Listing {
  const owner = member(call);
  const listing = listingOr404(state, id);
  return listing.sellerId === owner.id ? listing : refuse(403, 'هذا الإعلان ليس لك.');
}

/** Whether the price is so far below that of similar listings that it may be a scam. */
function isTooCheap(state: State, listing: Listing): boolean {
  if (listing.status !== 'active') return false;
  const level = priceLevels(state, { bait: true })(listing);
  // Needs at least three listings to compare with. With an average of 1000, a price of 299 is
  // flagged and 300 isn't.
  return level !== null && level.count > 2 && listing.price < level.average * 0.3;
}

/** A listing's page and comments, favourites, and recently viewed listings. */
export function listings(state: State): Hono<HonoEnv> {
  const writerFor = (call: Call) => recordWriter(state, call.get('viewer'));
  /** Only the staff and the seller see a listing that the staff have stopped. */
  const isStoppedFor = ({ status, sellerId }: Listing, viewer: Account | null) =>
    status === 'moderated' && viewer?.id !== sellerId && !viewer?.staffRole;
  // Turns stored ids into listings in the same order and silently leaves out those that are
  // deleted, stopped or hidden from the viewer. The ids stay stored, so a listing can show up
  // again later.
  const visibleListings = (ids: Iterable<number>, viewer: Account): Listing[] =>
    [...ids].flatMap((id) => {
      const listing = state.listings.get(id);
      if (!listing || listing.status === 'deleted' || isStoppedFor(listing, viewer)) return [];
      return isHidden(state, viewer, listing.sellerId) ? [] : listing;
    });

  // Puts the page together for one viewer, who may be signed out. Similar listings share the
  // subcategory and the market and are ranked by the ratio of the prices, so for a price of 1000,
  // listings at 500 and 2000 are about equally close.
  function page(call: Call, listing: Listing): ListingPageData {
    const toRecord = writerFor(call);
    const viewer = call.get('viewer');
    const seller = state.accounts.get(listing.sellerId);
    const level = priceLevels(state)(listing);
    const phone = visiblePhone(listing, seller, viewer);
    const { contactMode, phoneDisplay } = contactOf(listing.attrs);
    // A phone number that the viewer may not see is null, and the contact mode then falls back to
    // chat, whatever the seller has chosen. WhatsApp is offered only for sellers with a shop name.
    return {
      listing: {
        ...toRecord(listing),
        body: listing.body,
        images: listing.images,
        lat: listing.place.lat,
        lng: listing.place.lng,
        views: listing.views,
        inspected: listing.inspected,
        history: listing.history.map(({ at, price }) => ({ at: iso(at), price })),
        price_alert: isTooCheap(state, listing),
        avg: level && Math.round(level.average),
        agreed_price: agreedPrice(listing, viewer?.id),
        user_id: listing.sellerId,
        seller_avatar: seller?.avatar ?? null,
        seller_business:
          seller && shopName(seller)
            ? { label: businessOf(state, seller.id)?.label || 'نشاط تجاري' }
            : null,
        ...(seller && { seller_since: iso(seller.createdAt) }),
        seller_count: [...state.listings.values()].filter(
          ({ sellerId, status }) => sellerId === listing.sellerId && status === 'active',
        ).length,
        seller_response: seller?.response ?? null,
        phone,
        phone_display: phoneDisplay,
        whatsapp: seller && shopName(seller) ? phone : null,
        contact_mode: phone === null ? 'chat' : contactMode,
        comments: listing.comments
          .filter(({ author }) => !isHidden(state, viewer, author))
          .map(({ id, author, rating, body }) => {
            // A comment outlives its author's account and is then shown under a general name.
            const account = state.accounts.get(author);
            const name = account ? sellerName(account) : 'مستخدم سابق';
            return { id, name, body, ...(rating !== null && { rating }) };
          }),
      },
      mine: viewer?.id === listing.sellerId,
      similar: [...state.listings.values()]
        .filter(
          (candidate) =>
            candidate.id !== listing.id &&
            candidate.status === 'active' &&
            candidate.sub === listing.sub &&
            candidate.market === listing.market &&
            !isHidden(state, viewer, candidate.sellerId),
        )
        .sort((a, b) => priceGap(a, listing) - priceGap(b, listing))
        .slice(0, 8)
        .map(toRecord),
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/listings/:id{-?[0-9]+}', (call) => {
      const listing = listingOr404(state, call.req.param('id'));
      const viewer = call.get('viewer');
      // The same answer as for a deleted listing, so a visitor can't tell that the staff have
      // stopped it.
      if (isStoppedFor(listing, viewer)) refuse(404, 'الإعلان غير موجود أو حُذف.');
      if (viewer && viewer.id !== listing.sellerId) {
        const viewTimes = getOrCreate(state.viewed, viewer.id, () => new Map<number, number>());
        // Setting an existing key would leave it at its old place in the map. Deleting it first
        // moves the listing to the end, which the list of recently viewed listings reads as the
        // latest.
        viewTimes.delete(listing.id);
        viewTimes.set(listing.id, state.now());
      }
      // Visitors who aren't signed in count as well, but sellers don't raise their own count. This
      // comes before page, so the response includes the current view.
      if (viewer?.id !== listing.sellerId) listing.views++;
      return call.json(page(call, listing));
    })

    .post('/api/m/comments', async (call) => {
      const author = member(call);
      const input = await fields(call);
      const listing = listingOr404(state, input.listing);
      if (hasBlocked(state, listing.sellerId, author.id)) {
        refuse(403, 'لا يمكنك التعليق على هذا الإعلان.');
      }
      const body = text(input.body);
      // Sellers can't rate their own listing.
      const rating = author.id === listing.sellerId ? null : Number(input.rating);
      if (!body || body.length > 1000) refuse(400, 'اكتب تعليقًا من 1 إلى 1000 حرف.');
      if (rating !== null && !(Number.isInteger(rating) && rating >= 1 && rating <= 5)) {
        refuse(400, 'اختر تقييمًا من 1 إلى 5.');
      }
      listing.comments.push({ id: state.nextId(), author: author.id, rating, body });
      return call.json({});
    })

    .post('/api/m/favorites/:id', (call) => {
      const { id } = listingOr404(state, call.req.param('id'));
      const favourites = getOrCreate(state.favourites, member(call).id, () => new Set<number>());
      // One route both saves and removes: the answer tells which of the two has happened. Saving
      // again after a removal puts the listing at the end, and so first in the list of favourites.
      const isSaved = !favourites.has(id);
      if (isSaved) favourites.add(id);
      else favourites.delete(id);
      return call.json({ fav: isSaved });
    })

    .get('/api/m/favorites', (call) => {
      const me = member(call);
      // An account that has never saved anything has no set yet. Reading doesn't create one.
      const favourites = state.favourites.get(me.id) ?? [];
      return call.json({
        items: visibleListings(favourites, me).toReversed().map(writerFor(call)),
      });
    })

    .get('/api/m/recently-viewed', (call) => {
      const me = member(call);
      const viewTimes = state.viewed.get(me.id) ?? new Map<number, number>();
      // The limit is applied after filtering and reversing, so hidden listings don't use up places
      // and the latest are kept. Without a readable limit it is 20.
      const limit = idOf(call.req.query('limit')) ?? 20;
      return call.json({
        items: visibleListings(viewTimes.keys(), me)
          .toReversed()
          .slice(0, limit)
          .map(writerFor(call)),
      });
    })

    .delete('/api/m/recently-viewed', (call) => {
      const viewTimes = state.viewed.get(member(call).id);
      const id = idOf(call.req.query('id'));
      // Without an id the whole history is emptied. If nothing has been viewed yet there is no
      // map, and the request still succeeds.
      if (id === null) viewTimes?.clear();
      else viewTimes?.delete(id);
      return call.json({});
    });
}

/** The ratio between the two prices on a logarithmic scale: 0 if they are equal. */
const priceGap = (a: Listing, b: Listing) => Math.abs(Math.log((a.price + 1) / (b.price + 1)));

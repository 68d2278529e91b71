/*
 * Lets the owner of a listing read and change its sale options after publishing. A PUT checks
 * ownership, makes one change picked by the shape of the body, and answers with the same view as a
 * GET. Auctions and price drops are kept in `state`, while swap and delivery are attributes of the
 * listing. A live auction blocks a new auction and new price drops, and opening one ends the price
 * drops, so the two don't run together.
 */
import { Hono } from 'hono';

import { acceptsSwap, deliveryOf, isDeliveryMethod, isFree } from '@/classifieds/sellingOptions';
import type { ListingOptionsView } from '@/core/wire/saleOptions';
import { isRecord, uniqueBy } from '@/lib/collections';
import { optionRules } from '@/publish/optionRules';
import { emptyOptions, validateOptions, type ListingOptions } from '@/publish/options';

import { sectionOf } from '../categories';
import { fields, iso, orRefuse, refuse, type Call, type HonoEnv } from '../http';
import type { Listing, State } from '../state';
import { startAuction } from './auctions';
import { ownListing } from './listings';
import { startPriceDrop, stopPriceDrop } from './priceDrops';

/** The auction, price drops, swap and delivery of a published listing. */
export function saleOptions(state: State): Hono<HonoEnv> {
  const listingOf = (call: Call) => ownListing(state, call, call.req.param('id'));

  function change(listing: Listing, body: Record<string, unknown>): void {
    if (listing.status !== 'active') refuse(409, 'الإعلان غير نشط.');
    // Null cancels and an object starts. A body with neither key saves the choices. Only the first
    // matching change is made, so an auction and a swap sent together change just the auction.
    if (body.auction === null) cancelAuction(listing);
    else if (isRecord(body.auction)) openAuction(listing, body.auction);
    else if (body.priceDrop === null) stopPriceDrop(state, listing);
    else if (isRecord(body.priceDrop)) schedulePriceDrop(listing, body.priceDrop);
    else saveChoices(listing, body);
  }

  const hasLiveAuction = ({ id }: Listing) => state.auctions.get(id)?.status === 'live';

  function openAuction(listing: Listing, input: Record<string, unknown>): void {
    const { allow } = rulesOf(listing);
    if (!allow.auction || isFree(listing.attrs)) refuse(400, 'المزاد غير متاح لهذا الإعلان.');
    if (hasLiveAuction(listing)) refuse(409, 'لهذا الإعلان مزاد قائم.');
    // Checked before the price drops are stopped, so that refused terms leave them running.
    const { auction } = validate({ auction: input as ListingOptions['auction'] }, listing);
    stopPriceDrop(state, listing);
    startAuction(state, listing, auction!);
  }

  function cancelAuction(listing: Listing): void {
    const auction = state.auctions.get(listing.id);
    if (!hasLiveAuction(listing)) refuse(409, 'لا يوجد مزاد قائم.');
    // Deleting the auction would drop its bids too, so it can only be cancelled while there are
    // none.
    if (auction?.bids.length) refuse(409, 'لا يمكن إلغاء المزاد بعد أول مزايدة.');
    state.auctions.delete(listing.id);
    delete listing.attrs._auction;
  }

  function schedulePriceDrop(listing: Listing, input: Record<string, unknown>): void {
    const { allow } = rulesOf(listing);
    if (!allow.priceDrop || isFree(listing.attrs)) refuse(400, 'خفض السعر غير متاح لهذا الإعلان.');
    if (hasLiveAuction(listing)) refuse(409, 'لهذا الإعلان مزاد قائم.');
    const { priceDrop } = validate({ priceDrop: input as ListingOptions['priceDrop'] }, listing);
    // Replaces a schedule that is already running, and the first drop is due a full `days` from
    // now.
    startPriceDrop(state, listing, priceDrop!);
  }

  // Both choices are saved as a pair: a body without `swap` or `delivery` removes that attribute.
  function saveChoices(listing: Listing, { swap, delivery }: Record<string, unknown>): void {
    const { allow } = rulesOf(listing);
    const { attrs } = listing;
    // Anything but an array counts as no methods, and unknown methods or those that the section
    // doesn't allow are left out silently.
    const methods = (Array.isArray(delivery) ? delivery : [])
      .map(String)
      .filter(isDeliveryMethod)
      .filter((method) => allow[method]);
    if (swap === true && allow.swap && !isFree(attrs)) attrs._swap = '1';
    else delete attrs._swap;
    if (methods.length) attrs._delivery = uniqueBy(methods, (method) => method).join(',');
    else delete attrs._delivery;
  }

  function view(listing: Listing): ListingOptionsView {
    const { attrs, price, id } = listing;
    const { cat, sub } = sectionOf(listing.sub);
    const auction = state.auctions.get(id);
    const drop = state.priceDrops.get(id);
    return {
      cat: cat.slug,
      sub: sub.slug,
      price,
      options: { swap: acceptsSwap(attrs), free: isFree(attrs), delivery: deliveryOf(attrs) },
      auction: auction ? { status: auction.status, bids_count: auction.bids.length } : null,
      priceDrop: drop
        ? {
            enabled: true,
            pct: drop.pct,
            days: drop.days,
            floor: drop.floor,
            next_at: iso(drop.nextAt),
          }
        : null,
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/listings/:id/options', (call) => call.json(view(listingOf(call))))
    .put('/api/m/listings/:id/options', async (call) => {
      const listing = listingOf(call);
      change(listing, await fields(call));
      return call.json(view(listing));
    });
}

function rulesOf({ sub }: Listing) {
  return optionRules(sectionOf(sub).cat.slug, sub);
}

/** Checks the options by the same rules as for a new listing. */
function validate(options: Partial<ListingOptions>, { price }: Listing): ListingOptions<number> {
  // `emptyOptions` fills in what this change doesn't touch, so the given option is checked on its
  // own, against the current price.
  return orRefuse(() => validateOptions({ ...emptyOptions(), ...options }, price));
}

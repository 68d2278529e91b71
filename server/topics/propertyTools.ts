/*
 * Joins the separate property tools under one set of routes. One view gathers what a listing's
 * page needs from the documents, the developer directory and the booking calendar; the other views
 * and actions are mostly passed straight on to those modules. Actions on a property first go
 * through a check of the caller and the category, either here or in the module itself. The
 * reported final price is kept in the shared state.
 */
import type { Hono } from 'hono';

import type { ListingToolsInfo, PropertyDocsState } from '@/core/wire/propertyTools';

import { sectionOf } from '../categories';
import { idOf, refuse, type Call, type HonoEnv } from '../http';
import { listingOr404, ownListing } from '../listing/listings';
import type { Listing, State } from '../state';
import { developers } from './developers';
import { propertyDocs } from './propertyDocs';
import { propertyMarket } from './propertyMarket';
import { stays } from './stays';
import { topicRoutes } from './topic';

/** Routes for the property tools on a listing's page. Sellers of cars also report their final price here. */
export function propertyTools(state: State): Hono<HonoEnv> {
  // These are created once for all requests. The documents and calendars keep their data in memory
  // inside these objects, so creating them per request would lose it.
  const docs = propertyDocs(state);
  const directory = developers(state);
  const calendars = stays(state);

  function listingInfo(call: Call): ListingToolsInfo {
    const listing = listingOr404(state, call.req.query('id'));
    // Without a viewer this compares undefined with the seller's id, so a visitor is not the
    // owner.
    const isOwner = call.get('viewer')?.id === listing.sellerId;
    const { cat, sub } = sectionOf(listing.sub);
    // Only the owner gets this price back; for others the deal is null, as if none had been
    // reported.
    const price = state.finalPrices.get(listing.id);
    return {
      cat: cat.slug,
      sub: sub.slug,
      docs: docs.stateOf(listing, isOwner),
      project: directory.projectOf(listing),
      stay: calendars.stateOf(listing),
      deal: isOwner && price !== undefined ? { final_price: price } : null,
    };
  }

  function reportDeal(call: Call, body: Record<string, unknown>) {
    const listing = ownListing(state, call, body.listing);
    const category = sectionOf(listing.sub).cat.slug;
    if (category !== 'real-estate' && category !== 'cars') refuse(400, 'هذا الإجراء غير متاح لك.');
    if (listing.status !== 'sold') refuse(409, 'أبلغ عن السعر بعد إتمام البيع.');
    // A bad price is refused before anything is set. Reporting again replaces the earlier price.
    state.finalPrices.set(listing.id, idOf(body.price) ?? refuse(400, 'اكتب مبلغًا صحيحًا.'));
    return { message: 'شكرًا لك، حُفظ السعر النهائي.' };
  }

  // Ownership is settled first, so the category error goes only to the listing's owner.
  function ownProperty(call: Call, id: unknown): Listing {
    const listing = ownListing(state, call, id);
    const { cat } = sectionOf(listing.sub);
    return cat.slug === 'real-estate' ? listing : refuse(400, 'هذه الأداة للعقارات فقط.');
  }

  // Uploading documents has its own route because it sends a form with files, while the actions
  // take their fields from a body object.
  return topicRoutes(
    'property-tools',
    {
      listing: listingInfo,
      ...propertyMarket(state),
      ...directory.views,
      ...calendars.views,
    },
    {
      'project.link': (call, { listing, project }) =>
        directory.link(ownProperty(call, listing), project),
      'docs.withdraw': (call, { id }): PropertyDocsState => docs.withdraw(call, id),
      'deal.report': reportDeal,
      ...calendars.actions,
    },
  ).post('/api/m/property-tools/docs', async (call) => {
    // A body that can't be parsed as a form gets a 400 instead of an unhandled error.
    const form = await call.req.formData().catch(() => refuse(400, 'أرفق ملفًا.'));
    // Must come before submit, which takes the listing as given and doesn't check who is calling.
    const listing = ownProperty(call, form.get('listing'));
    return call.json(await docs.submit(listing, form));
  });
}

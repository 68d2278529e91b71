/*
 * Loads the tools info of a listing and draws the panels that `panelsFor` picks for it. The info
 * is held here, and the property panel merges its changes into it through `updateInfo`, so its
 * parts stay in step. Other panels get only the listing's data or load their own.
 */
import { Fragment } from 'react';

import { vtGet } from '@/core/topics';
import type { ListingDetail } from '@/core/wire/listing';
import { readListingTools } from '@/core/wire/propertyTools';
import { useQuietResource } from '@/kit/data/useResource';

import { CarSale } from './CarSale';
import { DealReport } from './DealReport';
import { Fitments } from './Fitments';
import { JobTools } from './JobTools';
import { panelsFor } from './model';
import { Property } from './Property';

interface ListingVerticalsProps {
  listing: ListingDetail;
  mine: boolean;
}

const CATEGORIES_WITH_TOOLS = ['real-estate', 'cars', 'jobs'];

/** Sections that only real estate, cars, car parts and jobs have. */
export function ListingVerticals({ listing, mine }: ListingVerticalsProps) {
  const { id, cat_slug: cat = '' } = listing;
  // Without tools no request is sent: the resource yields `null` and nothing is drawn. `mine` is
  // part of its key, so the info is loaded again when the viewer turns out to be the owner.
  const hasTools = id > 0 && CATEGORIES_WITH_TOOLS.includes(cat);
  const { data: info, setData } = useQuietResource(
    async () =>
      hasTools ? readListingTools(await vtGet('property-tools', 'listing', { id })) : null,
    [id, cat, mine],
  );
  if (!info) return null;
  const panels = panelsFor(info, listing, mine);
  // The key remounts the panels when the id changes, so an open form or a typed note can't carry
  // over to another listing.
  return (
    <Fragment key={id}>
      {panels.property ? (
        <Property
          listing={listing}
          info={info}
          mine={mine}
          updateInfo={(part) => setData((data) => data && { ...data, ...part })}
        />
      ) : null}
      {panels.carSale ? <CarSale listing={listing} /> : null}
      {panels.fitments ? <Fitments listingId={id} mine={mine} /> : null}
      {panels.deal ? <DealReport listingId={id} price={info.deal?.final_price ?? null} /> : null}
      {panels.job ? <JobTools listing={listing} mine={mine} /> : null}
    </Fragment>
  );
}

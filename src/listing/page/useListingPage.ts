/*
 * Loads the listing named by the route and offers the opened card's data until the answer arrives.
 * It also records a view once an active listing has loaded for a signed-in user.
 */
import { useEffect, useState } from 'react';

import { openedListing } from '@/classifieds/openedListing';
import { trackProduct } from '@/core/events';
import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readListingPageData } from '@/core/wire/listing';
import { useResource } from '@/kit/data/useResource';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import type { KnownListing } from './model';

/** Loads the listing of the route. Until it has loaded, `knownListing` has the data of the pressed card. */
export function useListingPage() {
  const { id, trace } = useRouteParams('id', 'trace');
  const userId = useSession((session) => session.user?.id);
  const page = useResource(() => Api.listing(Number(id)).then(readListingPageData), [id]);

  // The initializer runs once, on mount, so later changes to the opened listing don't reach this
  // page.
  const [card] = useState(() => openedListing(Number(id)));
  // The ids are compared so that a card for another listing is never shown under this route.
  const knownListing: KnownListing | undefined =
    page.data?.listing ?? (card?.id === Number(id) ? card : undefined);

  const viewedId = page.data?.listing.status === 'active' ? page.data.listing.id : undefined;
  // Depends on the id and not on the data, so reloading the same listing adds no view.
  useEffect(() => {
    if (viewedId === undefined || userId === undefined) return;
    trackProduct(`listing:${viewedId}`, 'view', undefined, trace);
  }, [viewedId, userId, trace]);

  return { page, knownListing, trace };
}

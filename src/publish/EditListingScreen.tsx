/*
 * Loads an existing listing into the shared publish form and shows a confirmation once it is
 * saved. The id comes from the route, SellerGate supplies the user and the categories, and the
 * loaded page data tells whether the listing is the user's own. The form reports success through
 * its onDone callback, which switches this screen to the confirmation.
 */
import FileX from 'lucide-react-native/icons/file-x';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { API_URL, dataMode } from '@/core/settings';
import { readListingPageData } from '@/core/wire/listing';
import type { PublishedListing } from '@/core/wire/publishing';
import { Empty } from '@/kit/data/states';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

import { publishDraftScope } from './drafts';
import { listingEditState } from './form/listingEditState';
import { PublishForm } from './form/PublishForm';
import { useInitialForm } from './form/useInitialForm';
import { SellerGate, WaitingScreen, type Seller } from './SellerGate';
import { PublishedView } from './submit/PublishedView';

const TITLE = 'تعديل الإعلان';

export function EditListingScreen() {
  const { id: idParam = '' } = useRouteParams('id');
  const id = Number(idParam);
  // A missing id gives 0 and a text such as "abc" gives NaN. Both end here, before a request is
  // made.
  if (!id) return <NotYours />;
  return (
    <SellerGate title={TITLE}>
      {(seller) => <EditForm key={`${seller.user.id} ${id}`} {...seller} id={id} />}
    </SellerGate>
  );
}

function EditForm({ user, isBusiness, meta, id }: Seller & { id: number }) {
  const { initial, error, retry } = useInitialForm(async () => {
    const { mine, listing } = readListingPageData(await Api.listing(id));
    return { mine, ...listingEditState(listing, meta, user.phone) };
  });
  const [savedListing, setSavedListing] = useState<PublishedListing | null>(null);

  // The second load runs after the confirmation is set and its failure is ignored, because the
  // changes are already saved by then.
  function finish(listing: PublishedListing): void {
    setSavedListing(listing);
    // Loading the listing updates its price on cards that are already on screen.
    Api.listing(id)
      .then(readListingPageData)
      .catch(() => undefined);
  }

  if (!initial) return <WaitingScreen title={TITLE} error={error} retry={retry} />;
  // This has to follow the check above, since mine is known only when the listing has loaded.
  if (!initial.mine) return <NotYours />;
  if (savedListing) {
    return (
      <Screen title={TITLE}>
        <PublishedView isEdit listing={savedListing} />
      </Screen>
    );
  }
  // No draftScope is passed here, unlike for a new listing. Photos still get the same upload scope
  // as there.
  return (
    <PublishForm
      title={TITLE}
      initialForm={initial.form}
      context={{ home: initial.home, isBusiness, meta, editedListing: initial.editedListing }}
      uploadScope={publishDraftScope(dataMode, user.id, API_URL)}
      onDone={finish}
    />
  );
}

const NotYours = () => (
  <Screen title={TITLE}>
    <Empty glyph={FileX} title="هذا الإعلان ليس ضمن إعلاناتك" />
  </Screen>
);

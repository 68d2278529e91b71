/*
 * Lets a seller create a listing, starting from a draft on the server if the route names one and
 * otherwise from the draft on the phone. SellerGate supplies the user, the initial form is loaded,
 * and PublishForm hands back the published listing together with the form it came from. That pair
 * switches the screen to the confirmation and later provides the values for another listing.
 */
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { Api } from '@/core/marketApi';
import { API_URL, dataMode } from '@/core/settings';
import type { PublishedListing } from '@/core/wire/publishing';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { marketOf } from '@/locale/markets';
import { usePreferences } from '@/locale/preferences';

import { publishDraftScope } from './drafts';
import { anotherForm, type ListingForm } from './form/form';
import { loadFromPhone, loadFromServer, type InitialForm } from './form/initialForm';
import { PublishForm } from './form/PublishForm';
import { useInitialForm } from './form/useInitialForm';
import { SellerGate, WaitingScreen, type Seller } from './SellerGate';
import { PublishedView } from './submit/PublishedView';

const TITLE = 'إضافة إعلان';

export function PublishScreen() {
  const { draft = '' } = useRouteParams('draft');
  return (
    <SellerGate title={TITLE}>
      {(seller) => (
        <NewListing key={`${seller.user.id} ${draft}`} {...seller} serverDraftId={Number(draft)} />
      )}
    </SellerGate>
  );
}

function NewListing({ user, isBusiness, meta, serverDraftId }: Seller & { serverDraftId: number }) {
  const home = marketOf(usePreferences((preferences) => preferences.market));
  // The scope contains the user and the server, so accounts on one phone don't share a draft.
  const draftScope = publishDraftScope(dataMode, user.id, API_URL);
  const sellerDefaults = { home, phone: user.phone };
  const { initial, setInitial, error, retry } = useInitialForm<InitialForm>(() =>
    serverDraftId
      ? loadFromServer(serverDraftId, meta, sellerDefaults)
      : loadFromPhone(draftScope, sellerDefaults),
  );
  const [publication, setPublication] = useState<{
    listing: PublishedListing;
    form: ListingForm;
  } | null>(null);

  const router = useRouter();
  function startAnother(): void {
    // Leaving the screen calls this, too. Without a publication the form is unfinished and has to
    // stay as it is.
    if (!publication) return;
    setInitial({ form: anotherForm(publication.form, home) });
    setPublication(null);
    // Dropping the parameter changes the key in PublishScreen, so a new NewListing is mounted that
    // no longer refers to the server's draft.
    if (serverDraftId) router.setParams({ draft: undefined });
  }

  // Leaving the screen after publishing starts a new form, which the user finds on return.
  const onLeave = useEffectEvent(startAnother);
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) onLeave();
  }, [focused]);

  if (!initial) return <WaitingScreen title={TITLE} error={error} retry={retry} />;
  // PublishForm is unmounted while this shows, so the next one mounts with the new initial form.
  if (publication) {
    return (
      <Screen title={TITLE}>
        <PublishedView listing={publication.listing} isEdit={false} onAnother={startAnother} />
      </Screen>
    );
  }
  return (
    <PublishForm
      title={TITLE}
      initialForm={initial.form}
      note={initial.note}
      error={initial.error}
      context={{ home, isBusiness, meta, draftScope: serverDraftId ? undefined : draftScope }}
      uploadScope={draftScope}
      onDone={(listing, form) => {
        setPublication({ listing, form });
        // The draft on the server is no longer needed. If deleting it fails, it does no harm.
        if (serverDraftId) Api.marketAction('draft-delete', { id: serverDraftId }).catch(() => {});
      }}
      onOutdated={retry}
    />
  );
}

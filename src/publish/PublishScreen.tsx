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
import { PublishForm } from './form/PublishForm';
import { startFromServer, startFromPhone, type Start } from './form/starts';
import { useStart } from './form/useStart';
import { SellerGate, WaitingScreen, type Seller } from './SellerGate';
import { PublishedView } from './submit/PublishedView';

const TITLE = 'إضافة إعلان';

export function PublishScreen() {
  const { draft = '' } = useRouteParams('draft');
  return (
    <SellerGate title={TITLE}>
      {(seller) => (
        <NewListing key={`${seller.user.id} ${draft}`} {...seller} serverDraft={Number(draft)} />
      )}
    </SellerGate>
  );
}

function NewListing({ user, business, meta, serverDraft }: Seller & { serverDraft: number }) {
  const home = marketOf(usePreferences((preferences) => preferences.market));
  const scope = publishDraftScope(dataMode, user.id, API_URL);
  const seller = { home, phone: user.phone };
  const { start, setStart, error, retry } = useStart<Start>(() =>
    serverDraft ? startFromServer(serverDraft, meta, seller) : startFromPhone(scope, seller),
  );
  const [published, setPublished] = useState<{
    listing: PublishedListing;
    form: ListingForm;
  } | null>(null);

  const router = useRouter();
  function startAnother(): void {
    if (!published) return;
    setStart({ form: anotherForm(published.form, home) });
    setPublished(null);
    if (serverDraft) router.setParams({ draft: undefined });
  }

  // Leaving the screen after publishing starts a new form, which the user finds on return.
  const leave = useEffectEvent(startAnother);
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) leave();
  }, [focused]);

  if (!start) return <WaitingScreen title={TITLE} error={error} retry={retry} />;
  if (published) {
    return (
      <Screen title={TITLE}>
        <PublishedView listing={published.listing} edited={false} onAnother={startAnother} />
      </Screen>
    );
  }
  return (
    <PublishForm
      title={TITLE}
      start={start.form}
      note={start.note}
      error={start.error}
      setting={{ home, business, meta, draftScope: serverDraft ? undefined : scope }}
      scope={scope}
      onDone={(listing, form) => {
        setPublished({ listing, form });
        // The draft on the server is no longer needed. If deleting it fails, it does no harm.
        if (serverDraft) Api.marketAction('draft-delete', { id: serverDraft }).catch(() => {});
      }}
      onOutdated={retry}
    />
  );
}

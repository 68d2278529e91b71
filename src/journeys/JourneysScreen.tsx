/*
 * Shows the service requests of the signed-in user. JourneysScreen turns the route into a first
 * page, and OwnJourneys then moves between lists, an open request and the forms by changing that
 * page in its state. The drafts and the loaded document are held here, above the forms, so closing
 * a form loses neither.
 */
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { AuthGate, Loaded } from '@/kit/data/states';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Screen } from '@/kit/frames/Screen';
import { useBackButton } from '@/kit/frames/useBackButton';
import { useLeave } from '@/kit/frames/useLeave';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Locked } from '@/kit/look/primitives';

import { QuoteForm } from './forms/QuoteForm';
import { RequestForm } from './forms/RequestForm';
import { ServiceSettingsForm } from './forms/ServiceSettingsForm';
import type { DraftsState, DraftsByName } from './forms/useDraft';
import { journeyKind } from './kinds';
import { JourneyLists } from './lists/JourneyLists';
import type { JourneyPage } from './page';
import { RequestView } from './request/RequestView';
import { StepError } from './StepError';
import { useJourneys } from './useJourneys';

const TITLE = 'طلبات وخدمات متخصصة';

/** Requests for services around a listing: from the quote to the rating. */
export function JourneysScreen() {
  const { kind = '', request, listing } = useRouteParams('kind', 'request', 'listing');
  const me = useSession((session) => session.user?.id);
  if (me === undefined) {
    return (
      <Screen title={TITLE}>
        <AuthGate />
      </Screen>
    );
  }
  // A missing or unreadable listing number becomes 0: Number('abc') is NaN, which falls through to
  // 0.
  const initialPage: JourneyPage = {
    tab: 'discover',
    kind,
    requestId: request,
    listingId: Number(listing) || 0,
  };
  // New route parameters change the key, so the page state starts anew instead of keeping the old
  // tab or request.
  return <OwnJourneys key={JSON.stringify(initialPage)} me={me} initialPage={initialPage} />;
}

function OwnJourneys({ me, initialPage }: { me: number; initialPage: JourneyPage }) {
  const journeys = useJourneys();
  const [page, setPage] = useState(initialPage);
  const drafts: DraftsState = useState<DraftsByName>({});
  // Any draft counts as unsaved, even while its form is closed.
  useUnsaved(Object.keys(drafts[0]).length > 0);
  const leave = useLeave();
  // Merges into the page, so closing something takes an explicit undefined.
  const goTo = (change: Partial<JourneyPage>) => setPage((page) => ({ ...page, ...change }));

  const { document, setNote } = journeys;
  // Looked up at each render, so fresh data shows at once, and a request that is gone leads back
  // to the lists.
  const openRequest = findRequest(document.data, page.requestId);
  const isNested = Boolean(page.form || openRequest);
  // Goes up one level at a time: from the quote form to its request, then to the lists, then out
  // of the screen.
  function goBack() {
    if (page.form) goTo({ form: undefined });
    else if (openRequest) goTo({ requestId: undefined });
    else leave();
  }
  useBackButton(goBack, isNested);

  /** Opens a request, and clears the note that was typed for another request. */
  function showRequest(id: string) {
    // The note is held by useJourneys, so the key on RequestView alone wouldn't clear it.
    setNote('');
    goTo({ form: undefined, requestId: id });
  }

  // The forms are tested before the open request, because the request stays set while its quote is
  // written.
  function renderPage(state: SpecialistsState) {
    const { form } = page;
    const formProps = { state, journeys, onClose: () => goTo({ form: undefined }) };
    if (form?.name === 'configure') {
      return <ServiceSettingsForm {...formProps} listingId={form.listingId} drafts={drafts} />;
    }
    if (form?.name === 'request') {
      return (
        <RequestForm
          {...formProps}
          listingId={form.listingId}
          kind={form.kind}
          drafts={drafts}
          onSent={showRequest}
        />
      );
    }
    // Only the quote form is left here. It needs its request; without one, the lists are shown.
    if (form && openRequest) {
      return <QuoteForm {...formProps} request={openRequest.request} drafts={drafts} />;
    }
    if (openRequest) {
      return (
        <Locked while={journeys.busy}>
          <RequestView
            // The key makes another request start at the top, with empty fields.
            key={openRequest.request.id}
            {...openRequest}
            me={me}
            now={state.now}
            journeys={journeys}
            onQuote={() => goTo({ form: { name: 'quote' } })}
          />
        </Locked>
      );
    }
    return <JourneyLists state={state} me={me} page={page} goTo={goTo} onOpen={showRequest} />;
  }

  return (
    <Screen title={titleOf(page, openRequest?.request.title)} scroll={false} onBack={goBack}>
      <StepError journeys={journeys} />
      <Loaded of={document}>{renderPage}</Loaded>
    </Screen>
  );
}

/** The open request; undefined if this version of the app doesn't know its kind. */
function findRequest(state: SpecialistsState | null, id: string | undefined) {
  // Ids are compared as texts, since the one from the route is a text.
  const request = state?.journeys.requests.find((request) => String(request.id) === id);
  const kind = request && journeyKind(request.kind);
  return kind && { request, kind };
}

/**
 * A form's title comes first, then the request's, then the general one.
 */
function titleOf({ form }: JourneyPage, requestTitle: string | undefined): string {
  return form ? FORM_TITLES[form.name] : (requestTitle ?? TITLE);
}

/**
 * The keys have to match the form names used in JourneyPage.
 */
const FORM_TITLES = {
  configure: 'إعداد استقبال الطلبات',
  request: 'متطلبات طلبك',
  quote: 'عرض سعر مفصل',
} as const;

import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { AuthGate, Loaded } from '@/kit/data/states';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Screen } from '@/kit/frames/Screen';
import { useBack } from '@/kit/frames/useBack';
import { useLeave } from '@/kit/frames/useLeave';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Locked } from '@/kit/look/primitives';

import { ConfigureForm } from './forms/ConfigureForm';
import { QuoteForm } from './forms/QuoteForm';
import { RequestForm } from './forms/RequestForm';
import type { DraftsState, DraftsByName } from './forms/useDraft';
import { journeyDefinition } from './kinds';
import { JourneyLists } from './lists/JourneyLists';
import type { JourneyPlace } from './place';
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
  const start: JourneyPlace = { tab: 'discover', kind, request, listing: Number(listing) || 0 };
  return <OwnJourneys key={JSON.stringify(start)} me={me} start={start} />;
}

function OwnJourneys({ me, start }: { me: number; start: JourneyPlace }) {
  const journeys = useJourneys();
  const [place, setPlace] = useState(start);
  const drafts: DraftsState = useState<DraftsByName>({});
  useUnsaved(Object.keys(drafts[0]).length > 0);
  const leave = useLeave();
  const goTo = (change: Partial<JourneyPlace>) => setPlace((place) => ({ ...place, ...change }));

  const { document, setNote } = journeys;
  const openRequest = findRequest(document.data, place.request);
  const isNested = Boolean(place.form || openRequest);
  function goBack() {
    if (place.form) goTo({ form: undefined });
    else if (openRequest) goTo({ request: undefined });
    else leave();
  }
  useBack(goBack, isNested);

  /** Opens a request, and clears the note that was typed for another request. */
  function showRequest(request: string) {
    setNote('');
    goTo({ form: undefined, request });
  }

  function renderPlace(state: SpecialistsState) {
    const { form } = place;
    const formProps = { state, journeys, onClose: () => goTo({ form: undefined }) };
    if (form?.name === 'configure') {
      return <ConfigureForm {...formProps} listing={form.listing} drafts={drafts} />;
    }
    if (form?.name === 'request') {
      return (
        <RequestForm
          {...formProps}
          listing={form.listing}
          kind={form.kind}
          drafts={drafts}
          onSent={showRequest}
        />
      );
    }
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
    return <JourneyLists state={state} me={me} place={place} goTo={goTo} onOpen={showRequest} />;
  }

  return (
    <Screen title={titleOf(place, openRequest?.request.title)} scroll={false} onBack={goBack}>
      <StepError journeys={journeys} />
      <Loaded of={document}>{renderPlace}</Loaded>
    </Screen>
  );
}

/** The open request; undefined if this version of the app doesn't know its kind. */
function findRequest(state: SpecialistsState | null, id: string | undefined) {
  const request = state?.journeys.requests.find((request) => String(request.id) === id);
  const kind = request && journeyDefinition(request.kind);
  return kind && { request, kind };
}

function titleOf({ form }: JourneyPlace, request: string | undefined): string {
  return form ? FORM_TITLES[form.name] : (request ?? TITLE);
}

const FORM_TITLES = {
  configure: 'إعداد استقبال الطلبات',
  request: 'متطلبات طلبك',
  quote: 'عرض سعر مفصل',
} as const;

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
import type { Drafts, Written } from './forms/useDraft';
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
  const drafts: Drafts = useState<Written>({});
  useUnsaved(Object.keys(drafts[0]).length > 0);
  const leave = useLeave();
  const goTo = (change: Partial<JourneyPlace>) => setPlace((now) => ({ ...now, ...change }));

  const { document, setNote } = journeys;
  const open = openRequest(document.data, place.request);
  const deeper = Boolean(place.form || open);
  function back() {
    if (place.form) goTo({ form: undefined });
    else if (open) goTo({ request: undefined });
    else leave();
  }
  useBack(back, deeper);

  /** Opens a request, and clears the note that was typed for another request. */
  function show(request: string) {
    setNote('');
    goTo({ form: undefined, request });
  }

  function draw(state: SpecialistsState) {
    const { form } = place;
    const shared = { state, journeys, onClose: () => goTo({ form: undefined }) };
    if (form?.name === 'configure') {
      return <ConfigureForm {...shared} listing={form.listing} drafts={drafts} />;
    }
    if (form?.name === 'request') {
      return (
        <RequestForm
          {...shared}
          listing={form.listing}
          kind={form.kind}
          drafts={drafts}
          onSent={show}
        />
      );
    }
    if (form && open) {
      return <QuoteForm {...shared} request={open.request} drafts={drafts} />;
    }
    if (open) {
      return (
        <Locked while={journeys.busy}>
          <RequestView
            // The key makes another request start at the top, with empty fields.
            key={open.request.id}
            {...open}
            me={me}
            now={state.now}
            journeys={journeys}
            onQuote={() => goTo({ form: { name: 'quote' } })}
          />
        </Locked>
      );
    }
    return <JourneyLists state={state} me={me} place={place} goTo={goTo} onOpen={show} />;
  }

  return (
    <Screen title={titleOf(place, open?.request.title)} scroll={false} onBack={back}>
      <StepError journeys={journeys} />
      <Loaded of={document}>{draw}</Loaded>
    </Screen>
  );
}

/** The open request; undefined if this version of the app doesn't know its kind. */
function openRequest(state: SpecialistsState | null, id: string | undefined) {
  const request = state?.journeys.requests.find((one) => String(one.id) === id);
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

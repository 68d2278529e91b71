import { useState, type ComponentType } from 'react';

import { studio, type ActionClient } from '@/core/documents';
import { useSession } from '@/core/SessionProvider';
import type { StudioState } from '@/core/wire/studio/document';
import { useFormOver } from '@/kit/FormOver';
import { Footer, Screen } from '@/kit/Screen';
import { AuthGate, Feedback, Loaded } from '@/kit/states';
import { Tabs, tabsOf } from '@/kit/Tabs';
import { useDocument } from '@/kit/useDocument';
import { useRouteParams } from '@/kit/useRouteParams';
import { useSection } from '@/kit/useSection';

import { InboxSection } from './inbox/InboxSection';
import { LoyaltySection } from './LoyaltySection';
import { ReviewSection } from './ReviewSection';
import { TeamContext, type Team } from './team';
import { TrustSection } from './TrustSection';

/** Buyers and a store's staff talk about the catalogue's goods; complaints, checks, invitations. */
export function TeamScreen() {
  const me = useSession((session) => session.user?.id);
  return (
    <Screen title="التواصل والمراجعة والولاء" scroll={false}>
      {/* Another member finds nothing of this one: no draft, no open form. */}
      <AuthGate>{me ? <Desk key={me} me={me} /> : null}</AuthGate>
    </Screen>
  );
}

function Desk({ me }: { me: number }) {
  const { offer } = useRouteParams('offer');
  const { document, act, send, run, busyWith, error, notice } = useDocument(aboutOffer(offer), [
    offer,
  ]);
  const [section, setSection] = useSection(SECTIONS, 'inbox');
  const form = useFormOver();
  const [drafts, setDrafts] = useState<Team['drafts']>({});

  const shared: Omit<Team, 'state'> = {
    me,
    act,
    send,
    busyWith,
    drafts,
    write: (thread, text) => setDrafts((now) => ({ ...now, [thread]: text })),
    sent: (thread, text) =>
      setDrafts((now) => (now[thread] === text ? { ...now, [thread]: '' } : now)),
    open(next) {
      // What went wrong before has nothing to do with it.
      void run('form', () => form.open({ action: 'حفظ', ...next }));
    },
  };
  const { Section } = SECTIONS[section];
  return (
    <>
      <Tabs value={section} items={CHIPS} onChange={setSection} />
      <Loaded of={document}>
        {(state) => (
          <TeamContext value={{ ...shared, state }}>
            <Section key={section} />
            {form.over}
          </TeamContext>
        )}
      </Loaded>
      {/* Under the page, which doesn't move for it. */}
      <Footer>{error || notice ? <Feedback error={error} notice={notice} /> : null}</Footer>
    </>
  );
}

/** Whoever comes from an offer finds a thread about it, an old one or a new one. */
const aboutOffer = (offer: string | undefined): ActionClient<StudioState> => ({
  ...studio,
  async load() {
    const state = await studio.load();
    return offer ? studio.act('ops.thread', { offer }) : state;
  },
});

const SECTIONS = {
  inbox: { label: 'صندوق الفريق', Section: InboxSection },
  review: { label: 'المراجعة والاستئناف', Section: ReviewSection },
  trust: { label: 'طلبات التحقق', Section: TrustSection },
  loyalty: { label: 'الإحالات والعروض', Section: LoyaltySection },
} satisfies Record<string, { label: string; Section: ComponentType }>;

const CHIPS = tabsOf(SECTIONS);

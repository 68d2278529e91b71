/*
 * Loads the studio document for a signed-in member and shows one of four sections over it.
 * `TeamSections` owns what must outlive a change of tabs, namely the message drafts and the open
 * form, and shares it through `TeamContext` together with the document and its actions. The
 * sections read all of this with `useTeam`. Opening the page from an offer changes only how the
 * document is loaded.
 */
import { useState } from 'react';

import { studio, type ActionClient } from '@/core/documents';
import type { StudioState } from '@/core/wire/studio/document';
import { useDocument } from '@/kit/data/useDocument';
import { useFormOver } from '@/kit/forms/FormOver';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Sections, type SectionTable } from '@/kit/frames/Sections';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { useSection } from '@/kit/frames/useSection';

import { DisputesSection } from './DisputesSection';
import { InboxSection } from './inbox/InboxSection';
import { LoyaltySection } from './LoyaltySection';
import { messageKey, TeamContext, type Team } from './team';
import { TrustSection } from './TrustSection';

/** Messages between buyers and a store's staff, complaints, checks and invitations. */
export function TeamScreen() {
  return (
    <MemberScreen title="التواصل والمراجعة والولاء" scroll={false}>
      {(me) => <TeamSections myId={me.id} />}
    </MemberScreen>
  );
}

function TeamSections({ myId }: { myId: number }) {
  const { offer } = useRouteParams('offer');
  // `clientFor` creates a new client at every render, so `[offer]` names the value on which the
  // client really depends.
  const { document, act, send, run, busyWith, error, notice, clearMessages } = useDocument(
    clientFor(offer),
    [offer],
  );
  const [section, setSection] = useSection(SECTIONS, 'inbox', clearMessages);
  const form = useFormOver();
  const [drafts, setDrafts] = useState<Team['drafts']>({});
  // Blank text doesn't count, nor does a draft whose message is being sent, which `messageKey`
  // finds by its thread.
  const isUnsent = ([threadId, text]: [string, string]) =>
    text.trim() !== '' && !busyWith(messageKey(threadId));
  // The drafts are stored above the sections, so changing tabs loses nothing and needs no
  // question.
  useUnsaved(Object.entries(drafts).some(isUnsent), { tabsKeepIt: true });

  const shared: Omit<Team, 'state'> = {
    myId,
    act,
    send,
    busyWith,
    drafts,
    // Builds on the newest drafts, so that quick changes in different threads don't overwrite each
    // other.
    setDraft: (threadId, text) => setDrafts((drafts) => ({ ...drafts, [threadId]: text })),
    // Clears a draft only if it still equals the sent text. If "A" was sent and the field says "A
    // and B" by now, the same object is returned and the text stays.
    clearDraft: (threadId, text) =>
      setDrafts((drafts) => (drafts[threadId] === text ? { ...drafts, [threadId]: '' } : drafts)),
    // `next` is spread last, so a form with its own `action` label replaces the default one.
    open(next) {
      // `run` clears the error of an earlier action, which has nothing to do with this form.
      void run('form', () => form.open({ action: 'حفظ', ...next }));
    },
  };
  return (
    <Sections
      of={SECTIONS}
      section={section}
      onOpen={setSection}
      document={document}
      error={error}
      notice={notice}
    >
      {(state, sectionElement) => (
        <TeamContext value={{ ...shared, state }}>
          {sectionElement}
          {form.element}
        </TeamContext>
      )}
    </Sections>
  );
}

/** The `studio` client. If the page was opened from an offer, loading opens the thread about it. */
const clientFor = (offerId: string | undefined): ActionClient<StudioState> => ({
  ...studio,
  async load() {
    const state = await studio.load();
    // The answer to `ops.thread` replaces the state loaded before it, so the first document shown
    // already has the thread. If either request fails, loading fails.
    return offerId ? studio.act('ops.thread', { offer: offerId }) : state;
  },
});

/**
 * The keys also serve as values of the `section` route parameter, as in the test that opens
 * `loyalty`, so renaming one breaks routes that use it.
 */
const SECTIONS = {
  inbox: { label: 'صندوق الفريق', Section: InboxSection },
  review: { label: 'المراجعة والاستئناف', Section: DisputesSection },
  trust: { label: 'طلبات التحقق', Section: TrustSection },
  loyalty: { label: 'الإحالات والعروض', Section: LoyaltySection },
} satisfies SectionTable;

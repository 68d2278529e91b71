import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { privateTextFile } from '@/core/privateFiles';
import { useSession } from '@/core/SessionProvider';
import { accountCheck } from '@/core/token';
import { markUnfinished } from '@/core/unfinished';
import { list, number, oneOf, record, table, text, type Read } from '@/lib/read';
import { serial } from '@/lib/serial';

/** The unsent text of a conversation. */
type Draft = Read<typeof readDraft>;
const readDraft = record({
  text,
  /**
   * Messages that returned to the draft because their reply was lost. The conversation may show them later.
   */
  doubtful: list(record({ key: text, kind: oneOf('text', 'image'), body: text, after: number })),
});

const EMPTY_DRAFT: Draft = { text: '', doubtful: [] };

/** The keys consist of account and conversation. */
const drafts = createStore<Readonly<Record<string, Draft>>>(() => ({}));

const draftsFile = privateTextFile('chat-drafts.json');
const queue = serial();
let loading: Promise<void> | undefined;
/** Set while drafts are being saved. A restart of the app waits until this function is called. */
let allowRestart: (() => void) | undefined;

/** The draft of a conversation. It survives leaving the conversation and a restart of the app. */
export function draftOf(userId: number | undefined, conversationId: number) {
  const accountPrefix = `${userId} `;
  const key = accountPrefix + conversationId;
  const assertCurrent = accountCheck();
  const draft = () => drafts.getState()[key] ?? EMPTY_DRAFT;
  function set(change: Partial<Draft>): void {
    drafts.setState({ [key]: { ...draft(), ...change } });
    void saveDrafts(accountPrefix, assertCurrent);
  }
  return {
    text: () => draft().text,
    doubtful: () => draft().doubtful,
    change: (next: (text: string) => string) => set({ text: next(draft().text) }),
    setDoubtful: (doubtful: Draft['doubtful']) => set({ doubtful }),
  };
}

export function useDraft(conversationId: number): string {
  const userId = useSession((session) => session.user?.id);
  useEffect(() => void loadDrafts(), []);
  return useStore(drafts, draftOf(userId, conversationId).text);
}

/** Messages that returned to the draft because their reply was lost, also during an earlier visit. */
export const useDoubtful = (draft: ReturnType<typeof draftOf>) => useStore(drafts, draft.doubtful);

/** Reads the saved drafts once. Text that was typed since the start replaces them. */
const loadDrafts = () =>
  (loading ??= draftsFile
    .read()
    .then((json) => {
      const savedDrafts = table(readDraft)(JSON.parse(json));
      drafts.setState((typedDrafts) => ({ ...savedDrafts, ...typedDrafts }));
    })
    .catch(() => undefined));

/** Saves the drafts of this account only, and nothing more once it has signed out. */
const saveDrafts = (accountPrefix: string, assertCurrent: () => void) =>
  queue(async () => {
    await loadDrafts();
    assertCurrent();
    const ownDrafts = Object.entries(drafts.getState()).filter(
      ([key, { text, doubtful }]) => key.startsWith(accountPrefix) && (text || doubtful.length),
    );
    allowRestart ??= markUnfinished();
    // Removing the file also works on a full phone, so text that was sent doesn't come back.
    if (ownDrafts.length) await draftsFile.write(JSON.stringify(Object.fromEntries(ownDrafts)));
    else await draftsFile.remove();
    await stopWaitingForDrafts();
  }).catch(() => undefined);

/** Called once the drafts are saved, and at sign-out, when there is nothing left to save. */
export async function stopWaitingForDrafts(): Promise<void> {
  allowRestart?.();
  allowRestart = undefined;
}

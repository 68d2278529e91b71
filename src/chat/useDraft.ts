import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { markUnfinished } from '@/core/unfinished';
import { privateText } from '@/core/privateFiles';
import { useSession } from '@/core/SessionProvider';
import { sameSignIn } from '@/core/token';
import { list, number, oneOf, record, table, text, type Read } from '@/lib/read';
import { serial } from '@/lib/serial';

/** What is written in a conversation and not yet sent. */
type Draft = Read<typeof readDraft>;
const readDraft = record({
  text,
  /** What went back to it for want of an answer: the next look at the conversation may show it. */
  doubtful: list(record({ key: text, kind: oneOf('text', 'image'), body: text, after: number })),
});

const EMPTY: Draft = { text: '', doubtful: [] };

/** By account and conversation. */
const drafts = createStore<Readonly<Record<string, Draft>>>(() => ({}));

const place = privateText('chat-drafts.json');
const writing = serial();
let stored: Promise<void> | undefined;
/** Lets a new start go on, which waits until the phone has kept what is written. */
let letGo: (() => void) | undefined;

/** It waits while its writer answers somebody else, and while the app starts anew. */
export function draftOf(account: number | undefined, conversation: number) {
  const own = `${account} `;
  const assertCurrent = sameSignIn();
  const now = () => drafts.getState()[own + conversation] ?? EMPTY;
  function set(change: Partial<Draft>): void {
    drafts.setState({ [own + conversation]: { ...now(), ...change } });
    void keep(own, assertCurrent);
  }
  return {
    text: () => now().text,
    doubtful: () => now().doubtful,
    change: (next: (text: string) => string) => set({ text: next(now().text) }),
    doubt: (doubtful: Draft['doubtful']) => set({ doubtful }),
  };
}

export function useDraft(conversation: number): string {
  const account = useSession((session) => session.user?.id);
  useEffect(() => void storedDrafts(), []);
  return useStore(drafts, draftOf(account, conversation).text);
}

/** What went back into the box for want of an answer, also from a visit before this one. */
export const useDoubtful = (draft: ReturnType<typeof draftOf>) => useStore(drafts, draft.doubtful);

/** Read once in the life of the app. What has been typed since it started holds. */
const storedDrafts = () =>
  (stored ??= place
    .read()
    .then((json) => drafts.setState((now) => ({ ...table(readDraft)(JSON.parse(json)), ...now })))
    .catch(() => undefined));

/** Nothing of another account, and nothing more once this one has signed out. */
const keep = (own: string, assertCurrent: () => void) =>
  writing(async () => {
    await storedDrafts();
    assertCurrent();
    const left = Object.entries(drafts.getState()).filter(
      ([key, { text, doubtful }]) => key.startsWith(own) && (text || doubtful.length),
    );
    letGo ??= markUnfinished();
    // To remove takes no room: what has been sent doesn't come back on a full phone.
    if (left.length) await place.write(JSON.stringify(Object.fromEntries(left)));
    else await place.remove();
    await forgetUnkept();
  }).catch(() => undefined);

/** Whoever has signed out has nothing left to keep. */
export async function forgetUnkept(): Promise<void> {
  letGo?.();
  letGo = undefined;
}

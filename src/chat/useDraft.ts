import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { useSession } from '@/core/SessionProvider';
import { hold } from '@/kit/look/held';

/** By account and conversation. */
const drafts = createStore<Readonly<Record<string, string>>>(() => ({}));

let letGo = () => {};
drafts.subscribe((all) => {
  letGo();
  letGo = Object.values(all).some((text) => text.trim()) ? hold() : () => {};
});

/** What is written and not yet sent. It waits while its writer answers somebody else. */
export function draftOf(account: number | undefined, conversation: number) {
  const key = `${account} ${conversation}`;
  const text = () => drafts.getState()[key] ?? '';
  return {
    key,
    text,
    change: (next: (now: string) => string) => drafts.setState({ [key]: next(text()) }),
  };
}

export function useDraft(conversation: number): string {
  const account = useSession((session) => session.user?.id);
  return useStore(drafts, draftOf(account, conversation).text);
}

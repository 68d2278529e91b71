import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { currentToken } from '@/core/token';

/** By sign-in and conversation. */
const drafts = createStore<Readonly<Record<string, string>>>(() => ({}));

/** What is written and not yet sent. It waits while its writer answers somebody else. */
export function draftOf(conversation: number) {
  const key = `${currentToken()} ${conversation}`;
  const text = () => drafts.getState()[key] ?? '';
  return {
    key,
    text,
    change: (next: (now: string) => string) => drafts.setState({ [key]: next(text()) }),
  };
}

export const useDraft = (conversation: number) => useStore(drafts, draftOf(conversation).text);

import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { currentToken } from '@/core/token';

type Change = (now: string) => string;

/** By sign-in and conversation. */
const drafts = createStore<Readonly<Record<string, string>>>(() => ({}));

/** What is written and not yet sent. It waits while its writer answers somebody else. */
export function useDraft(conversation: number): [text: string, change: (next: Change) => void] {
  const key = `${currentToken()} ${conversation}`;
  const text = useStore(drafts, (all) => all[key] ?? '');
  const change = (next: Change) =>
    drafts.setState((all) => ({ ...all, [key]: next(all[key] ?? '') }));
  return [text, change];
}

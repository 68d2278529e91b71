import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { Api } from '@/core/marketApi';
import { pollingReader } from '@/core/requests';
import { type ConversationSummary, readConversations } from '@/core/wire/conversation';
import { keepSame } from '@/lib/keepSame';

interface Known {
  userId: number | undefined;
  rows: readonly ConversationSummary[];
}

/** As they came last: the list and the badge on its tab never contradict each other. */
const known = createStore<Known>(() => ({ userId: undefined, rows: [] }));

const newestList = pollingReader(readConversations);

let asked = 0;
let shown = 0;

/** Conversations that were opened, with how often the list had been asked for by then. */
const readBy = new Map<number, number>();

export async function loadConversations(userId: number | undefined) {
  const turn = ++asked;
  const rows = await newestList(Api.conversations);
  // An answer that was overtaken by a later one knows less.
  if (turn > shown) {
    shown = turn;
    known.setState((now) => keepSame(now, { userId, rows: withoutRead(rows) }));
  }
  return rows;
}

/** Whoever has a conversation before them has read it: its mark doesn't wait for the next list. */
export function markRead(conversation: number): void {
  readBy.set(conversation, asked);
  known.setState((now) => keepSame(now, { ...now, rows: withoutRead(now.rows) }));
}

/** A list that was asked for before a conversation was read may still count its messages. */
const withoutRead = (rows: readonly ConversationSummary[]) =>
  rows.map((row) => (shown <= (readBy.get(row.id) ?? 0) ? { ...row, unread: 0 } : row));

/** Null before the first answer for this account. */
export const useConversations = (userId: number | undefined) =>
  useStore(known, (now) => (userId !== undefined && now.userId === userId ? now.rows : null));

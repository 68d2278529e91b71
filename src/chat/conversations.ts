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

/** The newest list of conversations. The inbox and the badge on its tab share it, so they always agree. */
const known = createStore<Known>(() => ({ userId: undefined, rows: [] }));

const newestList = pollingReader(readConversations);

let asked = 0;
let shown = 0;

/** For each opened conversation, how many list requests had been sent by then. */
const readBy = new Map<number, number>();

export async function loadConversations(userId: number | undefined) {
  const turn = ++asked;
  const rows = await newestList(Api.conversations);
  // A reply that arrives after that of a later request is outdated.
  if (turn > shown) {
    shown = turn;
    known.setState((now) => keepSame(now, { userId, rows: withoutRead(rows) }));
  }
  return rows;
}

/** Marks an open conversation as read without waiting for the next list. */
export function markRead(conversation: number): void {
  readBy.set(conversation, asked);
  known.setState((now) => keepSame(now, { ...now, rows: withoutRead(now.rows) }));
}

/** Corrects lists that were requested before a conversation was opened: they count its messages as unread. */
function withoutRead(rows: readonly ConversationSummary[]): readonly ConversationSummary[] {
  return rows.map((row) => {
    const requestsBeforeRead = readBy.get(row.id) ?? 0;
    const isOutdated = shown <= requestsBeforeRead;
    return isOutdated ? { ...row, unread: 0 } : row;
  });
}

/** Returns the newest list; null until the first reply for this account. */
export const useConversations = (userId: number | undefined) =>
  useStore(known, (now) => (userId !== undefined && now.userId === userId ? now.rows : null));

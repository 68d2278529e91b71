import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { Api } from '@/core/marketApi';
import { pollingReader } from '@/core/requests';
import { type ConversationSummary, readConversations } from '@/core/wire/conversation';
import { keepSame } from '@/lib/keepSame';

interface ConversationList {
  userId: number | undefined;
  rows: readonly ConversationSummary[];
}

/** The newest list of conversations. The inbox and the badge on its tab share it, so they always agree. */
const conversationList = createStore<ConversationList>(() => ({ userId: undefined, rows: [] }));

const loadList = pollingReader(readConversations);

let requestCount = 0;
let shownRequest = 0;

/** For each opened conversation, how many list requests had been sent by then. */
const requestsWhenRead = new Map<number, number>();

export async function loadConversations(userId: number | undefined) {
  const requestNumber = ++requestCount;
  const rows = await loadList(Api.conversations);
  // A reply that arrives after that of a later request is outdated.
  if (requestNumber > shownRequest) {
    shownRequest = requestNumber;
    conversationList.setState((list) => keepSame(list, { userId, rows: clearReadCounts(rows) }));
  }
  return rows;
}

/** Marks an open conversation as read without waiting for the next list. */
export function markRead(conversationId: number): void {
  requestsWhenRead.set(conversationId, requestCount);
  conversationList.setState((list) =>
    keepSame(list, { ...list, rows: clearReadCounts(list.rows) }),
  );
}

/** Corrects lists that were requested before a conversation was opened: they count its messages as unread. */
function clearReadCounts(rows: readonly ConversationSummary[]): readonly ConversationSummary[] {
  return rows.map((row) => {
    const requestsBeforeRead = requestsWhenRead.get(row.id) ?? 0;
    const isOutdated = shownRequest <= requestsBeforeRead;
    return isOutdated ? { ...row, unread: 0 } : row;
  });
}

/** Returns the newest list; null until the first reply for this account. */
export const useConversations = (userId: number | undefined) =>
  useStore(conversationList, (list) =>
    userId !== undefined && list.userId === userId ? list.rows : null,
  );

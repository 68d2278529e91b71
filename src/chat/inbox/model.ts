import type { ConversationSummary } from '@/core/wire/conversation';
import type { TeamThread } from '@/core/wire/studio/team';
import { entryOf } from '@/lib/collections';
import { searchText } from '@/locale/searchText';

import { KIND_LABELS } from '../thread/messageKinds';

export type InboxFilter = 'all' | 'unread' | 'listings' | 'stores';

export interface InboxRow {
  key: string;
  kind: 'listing' | 'store';
  /** Name of the other person, or title of the thread. */
  title: string;
  picture?: string;
  /** The listing's title, or the kind of thread. */
  subject: string;
  /** The last message, or a label for it. */
  body: string;
  /** Whether `body` was written by a user. */
  isUserText: boolean;
  /** ISO time of the last message; empty if there is none. */
  time: string;
  unread: number;
  route: string;
  /** Id of a conversation about a listing; undefined for a thread. */
  conversationId?: number;
}

/** All conversations and threads, the latest first. */
export function inboxRows(
  conversations: readonly ConversationSummary[],
  threads: readonly TeamThread[],
): InboxRow[] {
  const rows = [...conversations.map(fromConversation), ...threads.map(fromThread)];
  return rows.sort(byLatest);
}

function byLatest(a: InboxRow, b: InboxRow): number {
  if (a.time === b.time) return 0;
  return a.time < b.time ? 1 : -1;
}

export function matchingRows(rows: readonly InboxRow[], filter: InboxFilter, search: string) {
  const words = searchText(search).split(' ').filter(Boolean);
  return rows.filter((row) => {
    if (!FILTERS[filter](row)) return false;
    if (!words.length) return true;
    const text = searchText(`${row.title} ${row.subject} ${row.body}`);
    return words.every((word) => text.includes(word));
  });
}

const FILTERS: Record<InboxFilter, (row: InboxRow) => boolean> = {
  all: () => true,
  unread: ({ unread }) => unread > 0,
  listings: ({ kind }) => kind === 'listing',
  stores: ({ kind }) => kind === 'store',
};

const NOTHING_YET = 'ابدأ المحادثة';

const fromConversation = (conversation: ConversationSummary): InboxRow => ({
  key: `ad:${conversation.id}`,
  kind: 'listing',
  title: conversation.other ?? '',
  picture: conversation.other_avatar,
  subject: conversation.title ?? '',
  body: lastMessageText(conversation),
  isUserText: conversation.last_kind === 'text',
  time: conversation.last_at ?? '',
  unread: conversation.unread,
  route: `/chat/${conversation.id}`,
  conversationId: conversation.id,
});

/** The last message, or a label if it is an offer or has no text. */
function lastMessageText({ last, last_kind = '' }: ConversationSummary): string {
  if (last && last_kind !== 'offer') return last;
  return entryOf(KIND_LABELS, last_kind) ?? NOTHING_YET;
}

function fromThread({ id, title, messages }: TeamThread): InboxRow {
  const last = messages.at(-1);
  return {
    key: `store:${id}`,
    kind: 'store',
    title,
    subject: 'محادثة متجر أو فريق',
    body: last?.body || NOTHING_YET,
    isUserText: Boolean(last?.body),
    time: last?.at ?? '',
    unread: 0,
    route: `/operations?thread=${id}`,
  };
}

import { itemsOf, maybe, number, or, record, text, type Read } from '@/lib/read';

/** A row of the conversation list. */
export type ConversationSummary = Read<typeof readConversation>;
const readConversation = record({
  id: number,
  /** The other side's name and picture. */
  other: maybe(text),
  other_avatar: maybe(text),
  /** Of the listing. */
  title: maybe(text),
  /** The last message: its text, its kind, its ISO time. */
  last: maybe(text),
  last_kind: maybe(text),
  last_at: maybe(text),
  /** Messages that the user hasn't seen. */
  unread: or(number, 0),
});
export const readConversations = itemsOf(readConversation);

/** The conversation that a first message has opened. */
export const readStarted = record({ id: number });

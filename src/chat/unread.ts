import type { ConversationSummary } from '@/core/wire/conversation';

/** Number of unread messages in all conversations. */
export const messageUnreadCount = (rows: readonly ConversationSummary[]): number =>
  rows.reduce((sum, { unread }) => sum + Math.max(0, Math.floor(unread)), 0);

/*
 * Adds up the unread counts, each rounded down and negative ones taken as zero.
 */
import type { ConversationSummary } from '@/core/wire/conversation';

export const messageUnreadCount = (rows: readonly ConversationSummary[]): number =>
  rows.reduce((sum, { unread }) => sum + Math.max(0, Math.floor(unread)), 0);

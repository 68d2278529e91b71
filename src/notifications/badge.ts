import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import type { NotificationPage } from '@/core/wire/notification';

interface Badge {
  unread: number;
  /** Nothing unread, but news to look at. */
  dot: boolean;
}

const badge = createStore<Badge>(() => ({ unread: 0, dot: false }));

export const useUnreadNotifications = () => useStore(badge, ({ unread }) => unread);
export const useNotificationDot = () => useStore(badge, ({ dot }) => dot);

let changes = 0;

export function setUnreadNotifications(count: number, dot = false): void {
  changes++;
  const unread = Number.isFinite(count) ? Math.max(0, Math.floor(count)) : 0;
  badge.setState({ unread, dot: dot && unread === 0 });
}

type BadgeNews = Partial<Pick<NotificationPage, 'badge' | 'unread' | 'items'>>;

/**
 * Asks the server something that answers with a badge. The badge is dropped when another was set
 * meanwhile: somebody who has just opened the centre must not see the old count come back.
 */
export async function withBadge<Reply extends BadgeNews>(
  ask: () => Promise<Reply>,
): Promise<Reply> {
  const before = changes;
  const reply = await ask();
  if (changes === before) applyInboxBadge(reply);
  return reply;
}

export function applyInboxBadge(reply: BadgeNews): void {
  const unread = unreadFromInbox(reply);
  if (unread !== undefined) setUnreadNotifications(unread, reply.badge?.dot);
}

/** None when a reply doesn't say. */
const unreadFromInbox = ({ badge: given, unread, items }: BadgeNews) =>
  given?.count ?? unread ?? items?.filter(({ read }) => !read).length;

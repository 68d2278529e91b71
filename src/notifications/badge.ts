import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import type { NotificationPage } from '@/core/wire/notification';

interface Badge {
  unread: number;
  /** True when there is something new but nothing unread. */
  dot: boolean;
}

const badge = createStore<Badge>(() => ({ unread: 0, dot: false }));

export const useUnreadCount = () => useStore(badge, ({ unread }) => unread);
export const useNotificationDot = () => useStore(badge, ({ dot }) => dot);

let changeCount = 0;

export function setUnreadCount(count: number, dot = false): void {
  changeCount++;
  const unread = Number.isFinite(count) ? Math.max(0, Math.floor(count)) : 0;
  badge.setState({ unread, dot: dot && unread === 0 });
}

type BadgeNews = Partial<Pick<NotificationPage, 'badge' | 'unread' | 'items'>>;

/** Sends a request and shows the unread count of its reply, unless a newer count was set meanwhile. */
export async function withBadge<Reply extends BadgeNews>(
  request: () => Promise<Reply>,
): Promise<Reply> {
  const countBefore = changeCount;
  const reply = await request();
  if (changeCount === countBefore) applyInboxBadge(reply);
  return reply;
}

export function applyInboxBadge(reply: BadgeNews): void {
  const unread = unreadFromInbox(reply);
  if (unread !== undefined) setUnreadCount(unread, reply.badge?.dot);
}

/** Undefined if the reply has no count. */
const unreadFromInbox = (reply: BadgeNews) =>
  reply.badge?.count ?? reply.unread ?? reply.items?.filter(({ read }) => !read).length;

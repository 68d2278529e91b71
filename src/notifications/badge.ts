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

export function setUnreadNotifications(count: number, dot = false): void {
  const unread = Number.isFinite(count) ? Math.max(0, Math.floor(count)) : 0;
  badge.setState({ unread, dot: dot && unread === 0 });
}

type BadgeNews = Partial<Pick<NotificationPage, 'badge' | 'unread' | 'items'>>;

export function applyInboxBadge({ badge: given, unread, items = [] }: BadgeNews): void {
  const count = given?.count ?? unread ?? items.filter(({ read }) => !read).length;
  setUnreadNotifications(count, given?.dot);
}

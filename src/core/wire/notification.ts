import {
  flag,
  list,
  maybe,
  number,
  or,
  orNull,
  record,
  rows,
  table,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** A button of an entry. */
export type NotificationAction = Read<typeof readNotificationAction>;
const readNotificationAction = record({
  id: readId,
  label: text,
  route: maybe(text),
});

const readMute = record({ target: maybe(text), type: maybe(text) });

/** One entry of the notification inbox. */
export type NotificationItem = Read<typeof readNotification>;
const readNotification = record({
  id: number,
  /** The notifications that the server made this entry of. */
  ids: list(number),
  /** ISO time; a new one for an entry that the server has added to. */
  at: text,
  read: or(flag, false),
  /** False for entries that are never announced on the phone. */
  push: maybe(flag),
  silent: maybe(flag),
  route: orNull(text),
  title: text,
  body: or(text, ''),
  kind: or(text, ''),
  /** "mine", "alerts", "orders", "business" or "tavrio". */
  tab: or(text, ''),
  /** 0 (urgent) to 4 (news). */
  priority: maybe(number),
  count: maybe(number),
  icon: maybe(text),
  image: orNull(text),
  /** The people behind it. */
  actors: list(record({ id: number, name: text, avatar: or(text, '') })),
  /** Its buttons. */
  actions: list(readNotificationAction),
  /** Labels that silence its subject, or all of its kind. */
  mute: or(readMute, readMute({})),
});

/** Where the app sorts them; `Notice` of the server knows the same. */
export const NOTIFICATION_TABS = ['mine', 'alerts', 'orders', 'business', 'tavrio'] as const;
export type NotificationTab = (typeof NOTIFICATION_TABS)[number];

const readBadge = record({ count: number, dot: or(flag, false) });

/** What a change to the inbox answers: how many wait now, in one of the ways that a page tells it. */
export const readInboxChange = record({
  badge: maybe(readBadge),
  unread: maybe(number),
  items: maybe(rows(readNotification)),
});

export type NotificationPage = Read<typeof readNotifications>;
export const readNotifications = record({
  items: rows(readNotification),
  /** Entries of conversations, announced like the others. */
  chat: maybe(list(readNotification)),
  badge: maybe(readBadge),
  unread: maybe(number),
  unseen: maybe(number),
  /** Names the page that follows. */
  nextCursor: maybe(text),
  /** Over the whole inbox, whatever is filtered. */
  counts: maybe(
    record({
      all: maybe(number),
      unread: number,
      byTab: table(record({ total: number, unread: number })),
    }),
  ),
});

/** When the server's pushes keep quiet, and how many of the less urgent a day there may be. */
export type QuietHoursSettings = Read<typeof readQuietHours>;
export const readQuietHours = record({
  quietEnabled: flag,
  /** Minutes after midnight. */
  quietFrom: number,
  quietTo: number,
  /** Null for no limit. */
  dailyCap: orNull(number),
});

/** What reaches the member, by kind and by way. */
export type NotificationPrefs = Read<typeof readNotificationPrefs>;
export const readNotificationPrefs = record({
  /** `locked`: the channels that can't be switched off. */
  types: rows(record({ key: text, label: text, hint: or(text, ''), locked: list(text) })),
  channels: rows(record({ key: text, label: text })),
  /** By type, then by channel. */
  prefs: table(table(flag)),
});

import {
  flag,
  list,
  listOrThrow,
  maybe,
  number,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** A button of a notification. */
export type NotificationAction = Read<typeof readNotificationAction>;
const readNotificationAction = record({
  id: readId,
  label: text,
  route: maybe(text),
});

const readMute = record({ target: maybe(text), type: maybe(text) });

/** An entry of the notification list, which may combine several notifications. */
export type NotificationItem = Read<typeof readNotification>;
const readNotification = record({
  id: number,
  /** The ids of the combined notifications. */
  ids: list(number),
  /** An ISO time. It changes when the server adds a notification to the entry. */
  at: text,
  read: or(flag, false),
  /** False if Android never shows a notification for the entry. */
  push: maybe(flag),
  silent: maybe(flag),
  route: orNull(text),
  title: text,
  body: or(text, ''),
  kind: or(text, ''),
  /** "mine", "alerts", "orders", "business" or "tavrio". */
  tab: or(text, ''),
  /** From 0 (urgent) to 4 (news). */
  priority: maybe(number),
  count: maybe(number),
  icon: maybe(text),
  image: orNull(text),
  /** The people whose actions the entry is about. */
  actors: list(record({ id: number, name: text, avatar: or(text, '') })),
  actions: list(readNotificationAction),
  /** The labels of the buttons that mute the entry's subject or its type. */
  mute: or(readMute, readMute({})),
});

/** The tabs of the notification list. */
export const NOTIFICATION_TABS = ['mine', 'alerts', 'orders', 'business', 'tavrio'] as const;
export type NotificationTab = (typeof NOTIFICATION_TABS)[number];

const readBadge = record({ count: number, dot: or(flag, false) });

/** The reply to a change of the list. The server sends the number of unread entries in one of the fields. */
export const readInboxChange = record({
  badge: maybe(readBadge),
  unread: maybe(number),
  items: maybe(listOrThrow(readNotification)),
});

export type NotificationPage = Read<typeof readNotifications>;
export const readNotifications = record({
  items: listOrThrow(readNotification),
  /** Entries about conversations. Android shows notifications for them, but the list doesn't contain them. */
  chat: maybe(list(readNotification)),
  badge: maybe(readBadge),
  unread: maybe(number),
  unseen: maybe(number),
  /** Sent with the request for the next page. */
  nextCursor: maybe(text),
  /** The numbers of entries in the whole list, without the filter. */
  counts: maybe(
    record({
      all: maybe(number),
      unread: number,
      byTab: table(record({ total: number, unread: number })),
    }),
  ),
});

/** The quiet hours without push notifications, and the daily limit for less urgent ones. */
export type QuietHoursSettings = Read<typeof readQuietHours>;
export const readQuietHours = record({
  quietEnabled: flag,
  /** Minutes since midnight. */
  quietFrom: number,
  quietTo: number,
  /** Null for no limit. */
  dailyCap: orNull(number),
});

/** The notifications that the member gets, by type and channel. */
export type NotificationPrefs = Read<typeof readNotificationPrefs>;
export const readNotificationPrefs = record({
  /** `locked`: the channels that can't be switched off. */
  types: listOrThrow(record({ key: text, label: text, hint: or(text, ''), locked: list(text) })),
  channels: listOrThrow(record({ key: text, label: text })),
  /** Switches by type, then by channel. */
  prefs: table(table(flag)),
});

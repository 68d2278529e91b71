import {
  either,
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

/** One entry of the notification inbox. */
export type NotificationItem = Read<typeof readNotification>;
const readNotification = record({
  id: number,
  /** The notifications that the server made this entry of. */
  ids: maybe(list(number)),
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
  tab: maybe(text),
  /** 0 (urgent) to 4 (news). */
  priority: maybe(number),
  count: maybe(number),
  icon: maybe(text),
  image: maybe(text),
  /** The people behind it. */
  actors: maybe(list(record({ id: number, name: text, avatar: or(text, '') }))),
  /** Its buttons. */
  actions: maybe(list(record({ id: either(number, text), label: text, route: maybe(text) }))),
  /** Labels that silence its subject, or all of its kind. */
  mute: maybe(record({ target: maybe(text), type: maybe(text) })),
});

const readBadge = record({ count: number, dot: or(flag, false) });

/** What a change to the inbox answers. */
export const readInboxChange = record({ badge: readBadge });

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

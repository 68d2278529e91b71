import type { NotificationItem } from '@/core/wire/notification';

import { tabOf, type Filter } from './filters';
import { dayGroup, type Day } from './when';

/** A line of the centre's list. */
export type Row =
  | { kind: 'item'; key: string; item: NotificationItem; pinned: boolean }
  | { kind: 'urgent'; key: string; total: number; open: boolean }
  | { kind: 'more'; key: string; total: number; all: boolean }
  | { kind: 'day'; key: string; day: Day };

export interface Pinned {
  /** Its rows show. */
  open: boolean;
  /** All of them, not only the first few. */
  all: boolean;
}

const FIRST = 3;
const DAYS: readonly Day[] = ['today', 'yesterday', 'week', 'older'];

/** What needs an answer stands on top, everything else under its day. */
export function rowsOf(
  items: readonly NotificationItem[],
  filter: Filter,
  { open, all }: Pinned,
): Row[] {
  const urgent = tabOf(filter) ? [] : items.filter(isUrgent);
  const pinned = new Set(all ? urgent : urgent.slice(0, FIRST));
  const rows: Row[] = [];
  const total = urgent.length;
  if (total > 0) rows.push({ kind: 'urgent', key: 'urgent', total, open });
  if (open) {
    rows.push(...[...pinned].map((item) => itemRow(item, true)));
    if (total > FIRST) rows.push({ kind: 'more', key: 'more', total, all });
  }
  const others = items.filter((item) => !pinned.has(item));
  for (const day of DAYS) {
    const own = others.filter(({ at }) => dayGroup(at) === day);
    if (own.length === 0) continue;
    rows.push({ kind: 'day', key: day, day }, ...own.map((item) => itemRow(item, false)));
  }
  return rows;
}

const itemRow = (item: NotificationItem, pinned: boolean): Row => ({
  kind: 'item',
  key: String(item.id),
  item,
  pinned,
});

const isUrgent = ({ read, priority = 2 }: NotificationItem) => !read && priority <= 1;

/**
 * Whether a new first page goes down to what was there before; else some of what is new lies in between.
 * An entry that the server has added to has moved up, and says nothing.
 */
export const reaches = (first: readonly NotificationItem[], before: readonly NotificationItem[]) =>
  first.some(({ id, at }) => before.some((old) => old.id === id && old.at === at));

/**
 * The list after its first page was read anew: what is further down stays, or somebody who comes
 * back from a notification would find themselves somewhere else.
 */
export function withNewest(
  now: readonly NotificationItem[],
  first: readonly NotificationItem[],
  hasMore: boolean,
): NotificationItem[] {
  const last = first.at(-1);
  if (!last || !hasMore) return [...first];
  const ids = new Set(first.map(({ id }) => id));
  return [...first, ...now.filter(({ id, at }) => !ids.has(id) && at <= last.at)];
}

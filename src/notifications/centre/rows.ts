import type { NotificationItem } from '@/core/wire/notification';

import { tabOf, type Filter } from './filters';
import { dayGroup, type DayGroup } from './when';

export type Row =
  | { kind: 'item'; key: string; item: NotificationItem; pinned: boolean }
  | { kind: 'urgent'; key: string; total: number; open: boolean }
  | { kind: 'more'; key: string; total: number; showsAll: boolean }
  | { kind: 'day'; key: string; day: DayGroup };

export interface UrgentView {
  /** The urgent notifications are shown. */
  open: boolean;
  /** All urgent notifications are shown, not only the first few. */
  showsAll: boolean;
}

const MAX_PINNED = 3;
const DAYS: readonly DayGroup[] = ['today', 'yesterday', 'week', 'older'];

/** Urgent notifications come first, all others under their day. */
export function rowsOf(
  items: readonly NotificationItem[],
  filter: Filter,
  { open, showsAll }: UrgentView,
): Row[] {
  const urgent = tabOf(filter) ? [] : items.filter(isUrgent);
  const pinned = new Set(showsAll ? urgent : urgent.slice(0, MAX_PINNED));
  const rows: Row[] = [];
  const total = urgent.length;
  if (total > 0) rows.push({ kind: 'urgent', key: 'urgent', total, open });
  if (open) {
    rows.push(...[...pinned].map((item) => itemRow(item, true)));
    if (total > MAX_PINNED) rows.push({ kind: 'more', key: 'more', total, showsAll });
  }
  const unpinned = items.filter((item) => !pinned.has(item));
  for (const day of DAYS) {
    const dayItems = unpinned.filter(({ at }) => dayGroup(at) === day);
    if (dayItems.length === 0) continue;
    rows.push({ kind: 'day', key: day, day }, ...dayItems.map((item) => itemRow(item, false)));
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

/** Whether the lists overlap. An entry with another time has moved up, so it doesn't count. */
export const overlap = (
  newItems: readonly NotificationItem[],
  oldItems: readonly NotificationItem[],
) => newItems.some(({ id, at }) => oldItems.some((item) => item.id === id && item.at === at));

/** Replaces the first page and keeps the entries below it, so that nobody loses their place. */
export function withNewest(
  items: readonly NotificationItem[],
  firstPage: readonly NotificationItem[],
  hasMore: boolean,
): NotificationItem[] {
  const last = firstPage.at(-1);
  if (!last || !hasMore) return [...firstPage];
  const ids = new Set(firstPage.map(({ id }) => id));
  return [...firstPage, ...items.filter(({ id, at }) => !ids.has(id) && at <= last.at)];
}

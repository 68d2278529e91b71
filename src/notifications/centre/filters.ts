/*
 * Defines the filters of the notification list and what depends on them: the query sent to the
 * server, the unread counts and the texts for an empty list. A filter is either a tab known to the
 * server or one of two views across all tabs, and tabOf makes that distinction for the other
 * functions. Counts may be absent, which reads as zero, and they are changed by copying.
 */
import BellRing from 'lucide-react-native/icons/bell-ring';
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';
import CheckCheck from 'lucide-react-native/icons/check-check';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Search from 'lucide-react-native/icons/search';
import Tag from 'lucide-react-native/icons/tag';

import type { NotificationPage, NotificationTab } from '@/core/wire/notification';
import type { Glyph } from '@/kit/look/Icon';

/**
 * A new tab makes EMPTY_TEXTS fail to compile until it has a text, but nothing forces an entry in
 * FILTERS, without which the tab is not offered.
 */
export type Filter = 'all' | 'unread' | NotificationTab;

/**
 * The order here is the order in which the filters are offered.
 */
export const FILTERS: readonly { key: Filter; label: string }[] = [
  { key: 'all', label: 'الكل' },
  { key: 'unread', label: 'غير المقروءة' },
  { key: 'mine', label: 'إعلاناتي' },
  { key: 'alerts', label: 'تنبيهاتي' },
  { key: 'orders', label: 'الطلبات والعروض' },
  { key: 'business', label: 'أعمالي' },
  { key: 'tavrio', label: 'تافريو والحساب' },
];

export type Counts = NonNullable<NotificationPage['counts']>;

/**
 * Returns undefined for the two filters that are not tabs, so callers can test the result to tell
 * the two sorts apart.
 */
export const tabOf = (filter: Filter) =>
  filter === 'all' || filter === 'unread' ? undefined : filter;

export function filterQuery(filter: Filter, cursor?: string): string {
  const query = new URLSearchParams({ v: '2', limit: '30' });
  const tab = tabOf(filter);
  // At most one of the two parameters is sent, and "all" sends neither. For example, "orders"
  // gives v=2&limit=30&tab=orders.
  if (tab) query.append('tab', tab);
  else if (filter === 'unread') query.append('unread', '1');
  // Without a cursor the query asks for the first page.
  if (cursor) query.append('cursor', cursor);
  return query.toString();
}

/** Number of unread notifications under a filter. */
export function unreadIn(filter: Filter, counts: Counts | undefined): number {
  const tab = tabOf(filter);
  // Missing counts and a tab without an entry both give 0.
  return (tab ? counts?.byTab[tab]?.unread : counts?.unread) ?? 0;
}

/**
 * "All", "unread", the chosen filter, and every other filter that has notifications. Each has its unread
 * count, except "unread".
 */
export const offeredFilters = (chosenFilter: Filter, counts: Counts | undefined) =>
  FILTERS.filter(
    ({ key }) => !tabOf(key) || key === chosenFilter || (counts?.byTab[key]?.total ?? 0) > 0,
  ).map(({ key, label }) => ({
    value: key,
    label,
    count: key === 'unread' ? 0 : unreadIn(key, counts),
  }));

/** Returns the counts after the number of unread notifications in a tab has changed. */
export function withUnread(counts: Counts, tab: string, change: number): Counts {
  // The limit at zero applies to the overall number and the tab's number separately, so a tab
  // already at 0 stays there when the change is -1.
  const newCount = (unread: number) => Math.max(0, unread + change);
  const unread = newCount(counts.unread);
  const tabCounts = counts.byTab[tab];
  // A tab without counts gets no entry; only the overall number changes.
  if (!tabCounts) return { ...counts, unread };
  const newTabCounts = { ...tabCounts, unread: newCount(tabCounts.unread) };
  // The totals stay as they are, because reading a notification does not remove it. With 3 unread
  // overall and 3 in "mine", a change of -1 gives 2 and 2. The given counts are not modified, so a
  // caller can keep them to go back.
  return { ...counts, unread, byTab: { ...counts.byTab, [tab]: newTabCounts } };
}

interface EmptyText {
  glyph: Glyph;
  title: string;
  message: string;
  /** Button for a page where the user can do something that leads to such notifications. */
  button?: { title: string; route: '/saved-searches' | '/(tabs)/publish' };
}

/**
 * Shared by the empty texts of "all" and "alerts".
 */
const alertButton = { title: 'أنشئ تنبيه بحث', route: '/saved-searches' } as const;

/** Texts for the empty list under each filter. */
export const EMPTY_TEXTS: Readonly<Record<Filter, EmptyText>> = {
  all: {
    glyph: BellRing,
    title: 'لا جديد الآن',
    message:
      'ستصلك هنا عروض الأسعار وحالة إعلاناتك وطلباتك، وانخفاض أسعار ما حفظته، ونتائج بحثك المحفوظ.',
    button: alertButton,
  },
  unread: {
    glyph: CheckCheck,
    title: 'قرأت كل شيء ✓',
    message: 'لا إشعارات غير مقروءة. الجديد سيظهر هنا فور وصوله.',
  },
  mine: {
    glyph: Tag,
    title: 'لا نشاط على إعلاناتك بعد',
    message: 'حين يحفظ أحد إعلانك أو يعلّق عليه أو يتابعك ستجد ذلك هنا.',
    button: { title: 'أضف إعلان', route: '/(tabs)/publish' },
  },
  alerts: {
    glyph: Search,
    title: 'لا تنبيهات بعد',
    message: 'احفظ بحثًا أو أضف إعلانًا إلى مفضلتك لتصلك النتائج الجديدة وتغيّر الأسعار.',
    button: alertButton,
  },
  orders: {
    glyph: HandCoins,
    title: 'لا طلبات أو عروض',
    message: 'تحديثات طلباتك وعروض الأسعار على إعلاناتك تظهر هنا.',
  },
  business: {
    glyph: BriefcaseBusiness,
    title: 'لا جديد في أعمالك',
    message: 'تنبيهات المخزون وطلبات التوظيف تظهر هنا.',
  },
  tavrio: {
    glyph: Megaphone,
    title: 'لا رسائل من تافريو',
    message: 'قرارات المراجعة وتنبيهات الأمان وأخبار تافريو تظهر هنا.',
  },
};

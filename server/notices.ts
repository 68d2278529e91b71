import type { NotificationTab, QuietHoursSettings } from '@/core/wire/notification';
import { DAY } from '@/lib/durations';

import { getOrCreate, type State } from './state';

/** A notification for a member. */
export interface Notice {
  id: number;
  /** The ids of the notices that were merged into this one, as when several people saved the same listing. */
  sources: number[];
  title: string;
  body: string;
  route: string | null;
  /** A key of `NOTICE_TYPES`. */
  kind: string;
  tab: NotificationTab;
  at: number;
  read: boolean;
  hidden: boolean;
  /** From 0 (urgent) to 4 (news). */
  priority: number;
  icon: string;
  image: string | null;
  /** The accounts that caused it, the latest first. */
  actors: number[];
  actions: { id: string; label: string; route?: string }[];
  /** The thing that it is about, such as "listing:1001". Members can mute it. */
  subject: string | null;
  /** Whether the phone shows it as a push notification. */
  push: boolean;
  silent: boolean;
}

/** The fields of a notice that callers of `notify` set; the others are computed. */
export type News = Pick<Notice, 'title' | 'body' | 'route' | 'kind' | 'tab'> &
  Partial<Pick<Notice, 'at' | 'read' | 'priority' | 'icon' | 'image' | 'actions' | 'subject'>> & {
    /** False for no push notification, whatever the member's settings are. */
    push?: boolean;
    /** The account that caused it. */
    from?: number;
    /** The title and route after merging several notices about the same subject. */
    whenMerged?: (count: number) => Pick<Notice, 'title'> & Partial<Pick<Notice, 'route'>>;
  };

export interface Inbox {
  notices: Notice[];
  /** When the member last opened the notification centre. */
  lookedAt: number;
  /** Subjects that the member gets no notifications about. */
  muted: Set<string>;
  quiet: QuietHoursSettings;
  /** Choices that replace the defaults, by "type:channel" such as "messages:push". */
  prefs: Map<string, boolean>;
}

interface NoticeType {
  key: string;
  label: string;
  hint: string;
  /** Channels that can't be switched off. */
  locked: readonly string[];
}

const noticeType = (key: string, label: string, hint: string, locked: readonly string[] = []) => ({
  key,
  label,
  hint,
  locked,
});

export const NOTICE_TYPES: readonly NoticeType[] = [
  noticeType('messages', 'الرسائل والعروض', 'رسائل المحادثات وعروض الأسعار'),
  noticeType('orders', 'الطلبات والمزادات', 'تحديثات طلباتك ومزاداتك'),
  noticeType('listings', 'نشاط إعلاناتي', 'التعليقات والحفظ والمتابعون وانتهاء الإعلانات'),
  noticeType('alerts', 'تنبيهات البحث والأسعار', 'نتائج البحث المحفوظ وانخفاض الأسعار'),
  noticeType('follows', 'متاجر تتابعها', 'الجديد من البائعين والمتاجر التي تتابعها'),
  noticeType('business', 'أعمالي', 'طلبات التوظيف وأدوات البائعين'),
  noticeType('account', 'الحساب والأمان', 'قرارات المراجعة وتنبيهات الأمان', ['inbox']),
  noticeType('announcements', 'أخبار تافريو', 'رسائل تافريو العامة والعروض'),
];

export const inboxOf = (state: State, account: number): Inbox =>
  getOrCreate(state.inboxes, account, () => ({
    notices: [welcomeNotice(state, account)],
    lookedAt: -Infinity,
    muted: new Set(),
    quiet: { quietEnabled: false, quietFrom: 22 * 60, quietTo: 8 * 60, dailyCap: null },
    prefs: new Map(),
  }));

export const isEnabled = ({ prefs }: Inbox, kind: string, channel: string): boolean =>
  prefs.get(`${kind}:${channel}`) ?? true;

const welcomeNotice = (state: State, account: number): Notice => {
  const id = state.nextId();
  return {
    id,
    sources: [id],
    title: 'أهلًا بك في تافريو',
    body: 'اختر اهتماماتك لنعرض لك ما يناسبك أولًا.',
    route: '/interests',
    kind: 'announcements',
    tab: 'tavrio',
    at: state.accounts.get(account)?.createdAt ?? state.now(),
    read: false,
    hidden: false,
    priority: 3,
    icon: '',
    image: null,
    actors: [],
    actions: [],
    subject: null,
    push: true,
    silent: false,
  };
};

/** Adds a notice to a member's inbox, unless they muted its subject or switched off its kind. */
export function notify(state: State, account: number, news: News): void {
  if (!state.accounts.has(account)) return;
  const inbox = inboxOf(state, account);
  const {
    from,
    whenMerged,
    push,
    at = state.now(),
    read = false,
    subject = null,
    ...content
  } = news;
  const { kind, priority = 2 } = content;
  if (!isEnabled(inbox, kind, 'inbox')) return;
  if (subject && inbox.muted.has(subject)) return;

  const id = state.nextId();
  // A notice with the same news is replaced by one about both.
  const earlierNotice = whenMerged && inbox.notices.find((notice) => isSameNews(notice, news, at));
  if (earlierNotice) inbox.notices.splice(inbox.notices.indexOf(earlierNotice), 1);
  const sources = [...(earlierNotice?.sources ?? []), id];
  const actors = new Set([...(from ? [from] : []), ...(earlierNotice?.actors ?? [])]);

  const notice: Notice = {
    priority: 2,
    icon: '',
    image: null,
    actions: [],
    ...content,
    ...(earlierNotice && whenMerged(sources.length)),
    id: earlierNotice?.id ?? id,
    sources,
    subject,
    at,
    actors: [...actors],
    read,
    hidden: false,
    ...(push === false ? { push: false, silent: false } : pushOptions(inbox, kind, priority, at)),
  };
  const index = inbox.notices.findIndex((entry) => entry.at <= at);
  inbox.notices.splice(index < 0 ? inbox.notices.length : index, 0, notice);
}

/** Marks notices as read when the member opens the page that they lead to. */
export function markNoticesRead(state: State, account: number, route: string): void {
  for (const notice of inboxOf(state, account).notices) {
    if (notice.route === route) notice.read = true;
  }
}

const isSameNews = (
  notice: Notice,
  { kind, icon = '', subject, read = false }: News,
  time: number,
) =>
  notice.read === read &&
  !notice.hidden &&
  notice.kind === kind &&
  notice.icon === icon &&
  notice.subject === subject &&
  time - notice.at < DAY;

/** Ends an earlier mute when a member follows or watches the subject. */
export const unmute = (state: State, account: number, subject: string) =>
  inboxOf(state, account).muted.delete(subject);

const NOT_PUSHED_WHEN_QUIET = ['alerts', 'follows', 'announcements'];

/** Applies the member's settings, quiet hours and daily limit. Urgent notices ignore the last two. */
function pushOptions(inbox: Inbox, kind: string, priority: number, time: number) {
  const { dailyCap } = inbox.quiet;
  const isQuietTime = isQuiet(inbox.quiet, time);
  const exceedsLimit =
    priority >= 2 && dailyCap !== null && countPushes(inbox, dayOf(time)) >= dailyCap;
  const isHeldBack = isQuietTime && priority > 0 && NOT_PUSHED_WHEN_QUIET.includes(kind);
  return {
    push: isEnabled(inbox, kind, 'push') && !exceedsLimit && !isHeldBack,
    silent: isQuietTime && priority > 0,
  };
}

/** The number of push notifications on a day that count towards the daily limit. */
const countPushes = ({ notices }: Inbox, day: string) =>
  notices.filter(({ push, priority, at }) => push && priority >= 2 && dayOf(at) === day).length;

const dayOf = (time: number) => new Date(time).toDateString();

function isQuiet({ quietEnabled, quietFrom, quietTo }: QuietHoursSettings, time: number): boolean {
  if (!quietEnabled || quietFrom === quietTo) return false;
  const date = new Date(time);
  const minute = date.getHours() * 60 + date.getMinutes();
  const isOvernight = quietFrom > quietTo;
  return isOvernight
    ? minute >= quietFrom || minute < quietTo
    : minute >= quietFrom && minute < quietTo;
}

/*
 * Answers a member's requests about notifications from the inbox that the state keeps for them.
 * Hidden, old and blocked notices stay in that inbox and are filtered out by visibleNotices, on
 * which the list, its counts and the badge all rely, so lifting a block brings notices back.
 * Marking, muting and renewing change the stored inbox directly, and the next read shows the
 * result. Paging needs the notices to be stored newest first, because a page is cut from the front
 * of the list.
 */
import { Hono } from 'hono';

import { NOTIFICATION_TABS, type NotificationPage } from '@/core/wire/notification';

import { fields, iso, member, refuse, type Call, type HonoEnv } from '../http';
import { canRenew, relist } from '../listing/ownListings';
import { inboxOf, NOTICE_TYPES, type Notice } from '../notices';
import { sellerName } from '../records';
import { isHidden, type Account, type State } from '../state';
import { seedNotices } from './seedNotices';
import { unreadChats } from './unreadChats';

const MAX_AGE_MS = 90 * 86_400_000;
const MAX_PAGE_SIZE = 50;
/** Kinds of notifications that are hidden if they come from blocked members. */
const SOCIAL_KINDS = ['listings', 'follows', 'messages'];

/** Routes for a member's notifications, which the notification centre shows and the app checks regularly. */
export function inbox(state: State): Hono<HonoEnv> {
  // Runs once, when the routes are built, and not on each request.
  seedNotices(state);

  const ownInbox = (call: Call) => inboxOf(state, member(call).id);
  // A notice from blocked members is dropped if its kind is social and everyone who caused it is
  // hidden. One other person among them keeps it visible, and so does an empty list of actors. A
  // notice that is exactly 90 days old is already left out.
  const visibleNotices = (me: Account) =>
    inboxOf(state, me.id).notices.filter(
      (notice) =>
        !notice.hidden && state.now() - notice.at < MAX_AGE_MS && !isFromBlocked(me, notice),
    );

  /** True if only blocked members caused the notification, except for orders and appointments. */
  const isFromBlocked = (me: Account, { kind, actors }: Notice) =>
    SOCIAL_KINDS.includes(kind) &&
    actors.length > 0 &&
    actors.every((id) => isHidden(state, me, id));

  // Notices of priority 4 just light the dot, and the others are counted: three unseen notices,
  // one of them with priority 4, give a count of 2 and a dot. Notices from before the last look at
  // the centre don't count, even if they're still unread.
  function badgeFor(me: Account) {
    const { lookedAt } = inboxOf(state, me.id);
    const unseenNotices = visibleNotices(me).filter(({ read, at }) => !read && at > lookedAt);
    const newsCount = unseenNotices.filter(({ priority }) => priority === 4).length;
    return { count: unseenNotices.length - newsCount, dot: newsCount > 0 };
  }

  // Whatever isn't taken out by name here is sent to the app, so a new field of Notice reaches the
  // app unless it's added to this list.
  function recordOf({ sources, at, actors, subject, hidden: _hidden, ...notice }: Notice) {
    return {
      ...notice,
      ids: sources,
      at: iso(at),
      count: sources.length,
      actors: actors.flatMap((id) => {
        // Actors whose account no longer exists are left out, so there can be fewer actors than
        // the count suggests.
        const account = state.accounts.get(id);
        return account ? { id, name: sellerName(account), avatar: account.avatar ?? '' } : [];
      }),
      mute: muteLabels(notice.kind, subject),
    };
  }

  // The field is both the property to set and the key in the body that can reverse it: "read":
  // false marks a notice as unread, and without the key it becomes read.
  async function markNotices(call: Call, field: 'read' | 'hidden'): Promise<Response> {
    const memberInbox = ownInbox(call);
    const body = await fields(call);
    // A single id is treated as a list of one.
    const { id, ids = [id], all, tab } = body;
    // With all, the tab is the only limit and ids are ignored. Otherwise one matching source is
    // enough, so a merged notice is marked as a whole.
    const isChosen = (notice: Notice) => {
      if (all === true) return !tab || tab === notice.tab;
      return Array.isArray(ids) && notice.sources.some((source) => ids.includes(source));
    };
    for (const notice of memberInbox.notices) {
      if (isChosen(notice)) notice[field] = body[field] !== false;
    }
    return call.json({ badge: badgeFor(member(call)) });
  }

  // Compares the notice's own id, not its sources as markNotices does.
  async function findNotice(call: Call) {
    const memberInbox = ownInbox(call);
    const body = await fields(call);
    const notice = memberInbox.notices.find(({ id }) => id === body.id);
    return { memberInbox, body, notice: notice ?? refuse(404, 'الإشعار غير موجود.') };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/notifications', (call) => {
      const me = member(call);
      // Counts and badge are taken from this full list, so they stay the same whichever tab or
      // page is asked for. Unread chats are sent with the first page alone.
      const notices = visibleNotices(me);
      const { unread, tab, cursor, limit } = call.req.query();
      const tabNotices = notices.filter(
        (notice) => (!unread || !notice.read) && (!tab || notice.tab === tab),
      );
      const remainingNotices = cursor
        ? tabNotices.filter((notice) => isOlder(notice, cursor))
        : tabNotices;
      // A missing limit, 0 or text gives 30, and 200 is cut to 50.
      const items = remainingNotices.slice(0, Math.min(Number(limit) || 30, MAX_PAGE_SIZE));
      // Undefined on an empty page. A cursor is sent only if notices remain: with exactly 30 left
      // and a limit of 30, there's none.
      const lastNotice = items.at(-1);
      return call.json({
        items: items.map(recordOf),
        ...(lastNotice &&
          remainingNotices.length > items.length && { nextCursor: cursorOf(lastNotice) }),
        unseen: badgeFor(me).count,
        badge: badgeFor(me),
        counts: {
          all: notices.length,
          unread: countsOf(notices).unread,
          byTab: Object.fromEntries(
            NOTIFICATION_TABS.map((tabName) => [
              tabName,
              countsOf(notices.filter((notice) => notice.tab === tabName)),
            ]),
          ),
        },
        chat: cursor ? [] : unreadChats(state, me.id),
      } satisfies NotificationPage);
    })

    .post('/api/m/notifications', (call) => markNotices(call, 'read'))
    .post('/api/m/notifications/read', (call) => markNotices(call, 'read'))
    .post('/api/m/notifications/hide', (call) => markNotices(call, 'hidden'))

    .post('/api/m/notifications/seen', (call) => {
      // Clears the badge, but leaves the notices unread.
      ownInbox(call).lookedAt = state.now();
      return call.json({ badge: badgeFor(member(call)) });
    })

    .post('/api/m/notifications/mute', async (call) => {
      const { memberInbox, body, notice } = await findNotice(call);
      const labels = muteLabels(notice.kind, notice.subject);
      // A label exists just for subjects that can be muted, so it also serves as the permission. A
      // notice about a saved search has none and is refused below.
      if (body.scope === 'target' && notice.subject && labels.target) {
        memberInbox.muted.add(notice.subject);
        return call.json({ message: 'لن تصلك إشعارات أخرى عن هذا الموضوع.' });
      }
      if (body.scope !== 'type' || !labels.type) return refuse(400, 'لا يمكن كتم هذا الإشعار.');
      // The keys have the form kind:channel, as in the settings, where the member can turn the
      // kind on again.
      memberInbox.prefs.set(`${notice.kind}:inbox`, false).set(`${notice.kind}:push`, false);
      return call.json({
        message: 'لن تصلك إشعارات من هذا النوع بعد الآن. يمكنك إعادة تشغيلها من إعدادات الإشعارات.',
      });
    })

    .post('/api/m/notifications/action', async (call) => {
      const { body, notice } = await findNotice(call);
      // The action must still be on the notice. Renewing empties the list, so a second tap is
      // refused.
      const isOffered = notice.actions.some(({ id }) => id === body.action);
      // "listing:12" gives 12. Without a subject the number is NaN, which finds no listing.
      const listing = state.listings.get(Number(notice.subject?.split(':')[1]));
      if (!isOffered || body.action !== 'renew' || !listing || !canRenew(listing)) {
        refuse(400, 'هذا الإجراء لم يعد متاحًا.');
      }
      relist(listing, state.now());
      Object.assign(notice, { read: true, actions: [] });
      return call.json({ message: 'جُدّد إعلانك وعاد إلى أول النتائج.' });
    });
}

const countsOf = (notices: Notice[]) => ({
  total: notices.length,
  unread: notices.filter(({ read }) => !read).length,
});

/** The position after a page's last notice, so that new notices don't shift the next page. */
const cursorOf = ({ at, id }: Notice) => `${at}.${id}`;

/**
 * The id decides between notices of the same millisecond. With the cursor "5000.12", a notice at
 * 4999 follows, and so does number 11 at 5000, but not number 12 or 13. An unreadable cursor gives
 * NaN, and the page is empty.
 */
function isOlder(notice: Notice, cursor: string): boolean {
  const [time = 0, id = 0] = cursor.split('.').map(Number);
  return notice.at < time || (notice.at === time && notice.id < id);
}

/**
 * The part of the subject before the colon chooses the label. Kinds that are unknown or locked for
 * the inbox get no label for the type, so the mute route refuses to turn them off.
 */
function muteLabels(kind: string, subject: string | null) {
  const noticeType = NOTICE_TYPES.find(({ key }) => key === kind);
  const subjects: Record<string, string> = {
    listing: 'كتم إشعارات هذا الإعلان',
    seller: 'كتم إشعارات هذا البائع',
  };
  return {
    target: subjects[subject?.split(':')[0] ?? ''],
    type:
      noticeType && !noticeType.locked.includes('inbox')
        ? `إيقاف كل إشعارات «${noticeType.label}»`
        : undefined,
  };
}

import { Hono } from 'hono';

import type { NotificationPage } from '@/core/wire/notification';

import { fields, iso, member, type Call, type Caller } from './http';
import { ownOf, type Account, type State } from './state';

const TABS = ['mine', 'alerts', 'orders', 'business', 'tavrio'] as const;

export interface Notice {
  id: number;
  title: string;
  body: string;
  route: string | null;
  kind: string;
  tab: (typeof TABS)[number];
  at: number;
  read: boolean;
  hidden: boolean;
}

/** Tells a member something; it is the newest they read. */
export function notify(
  state: State,
  account: number,
  notice: Pick<Notice, 'title' | 'body' | 'route' | 'kind' | 'tab'>,
): void {
  const reader = state.accounts.get(account);
  if (!reader) return;
  const at = state.now();
  noticesOf(state, reader).unshift({
    id: state.nextId(),
    at,
    read: false,
    hidden: false,
    ...notice,
  });
}

function noticesOf(state: State, { id, createdAt }: Account): Notice[] {
  return ownOf(state.notices, id, () => [
    {
      id: state.nextId(),
      title: 'أهلًا بك في تافريو',
      body: 'اختر اهتماماتك لنعرض لك ما يناسبك أولًا.',
      route: '/interests',
      kind: 'announcements',
      tab: 'tavrio',
      at: createdAt,
      read: false,
      hidden: false,
    },
  ]);
}

/** A member's notifications. */
export function notices(state: State): Hono<Caller> {
  /** Account id to when it last looked. */
  const seen = new Map<number, number>();
  const own = (call: Call) => noticesOf(state, member(call));

  const badge = (call: Call) => {
    const unread = own(call).filter(({ read, hidden }) => !read && !hidden);
    const looked = seen.get(member(call).id) ?? -Infinity;
    return { count: unread.filter(({ at }) => at > looked).length, dot: unread.length > 0 };
  };

  async function change(call: Call, field: 'read' | 'hidden'): Promise<Response> {
    const body = await fields(call);
    const ids = Array.isArray(body.ids) ? body.ids : [body.id];
    for (const notice of own(call)) {
      if (body.all === true ? !body.tab || body.tab === notice.tab : ids.includes(notice.id)) {
        notice[field] = body[field] !== false;
      }
    }
    return call.json({ badge: badge(call) });
  }

  return new Hono<Caller>()
    .get('/api/m/notifications', (call) => {
      const { unread, tab } = call.req.query();
      const visible = own(call).filter(({ hidden }) => !hidden);
      const count = (of: Notice[]) => ({
        total: of.length,
        unread: of.filter(({ read }) => !read).length,
      });
      return call.json({
        items: visible
          .filter((notice) => (!unread || !notice.read) && (!tab || notice.tab === tab))
          .map(({ hidden: _hidden, at, ...notice }) => ({
            ...notice,
            ids: [notice.id],
            at: iso(at),
            priority: 3,
            count: 1,
            icon: '',
            actors: [],
            actions: [],
          })),
        unseen: badge(call).count,
        badge: badge(call),
        counts: {
          all: visible.length,
          unread: count(visible).unread,
          byTab: Object.fromEntries(
            TABS.map((one) => [one, count(visible.filter((notice) => notice.tab === one))]),
          ),
        },
        chat: [],
      } satisfies NotificationPage);
    })
    .post('/api/m/notifications', (call) => change(call, 'read'))
    .post('/api/m/notifications/read', (call) => change(call, 'read'))
    .post('/api/m/notifications/hide', (call) => change(call, 'hidden'))
    .post('/api/m/notifications/seen', (call) => {
      seen.set(member(call).id, state.now());
      return call.json({ badge: badge(call) });
    });
}

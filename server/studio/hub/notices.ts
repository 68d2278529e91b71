import { refuse } from '../../http';
import type { Context } from '../part';
import type { HubPart } from './part';

const MAX_LISTINGS = 5;

/** The notices that a member sees in the hub: news for them, and figures about their newest listings. */
export const notices: HubPart = {
  actions: {
    /** Marks the notice with this `id` as read, or all notices if no `id` is sent. */
    'hub.read'(context, { id }) {
      if (id !== undefined && typeof id !== 'string') refuse(400, 'التنبيه غير موجود.');
      const idsToMark = id === undefined ? noticesOf(context).map((notice) => notice.id) : [id];
      context.db.readAlerts[context.me.id] = [
        ...new Set([...(context.db.readAlerts[context.me.id] ?? []), ...idsToMark]),
      ];
    },
  },

  dataFor(context) {
    const readIds = context.db.readAlerts[context.me.id] ?? [];
    return {
      notices: noticesOf(context).map((notice) => ({
        ...notice,
        read: readIds.includes(notice.id),
      })),
    };
  },
};

/** Adds a notice that the member finds in the hub. The phone shows no notification. */
export function addNotice(
  context: Pick<Context, 'db' | 'newId'>,
  userId: number,
  title: string,
  body: string,
) {
  context.db.hub.notices.push({ id: context.newId(), user: userId, title, body });
}

const noticesOf = ({ state, db, me }: Context) => [
  ...[...state.listings.values()]
    .filter(({ status, sellerId }) => status === 'active' && sellerId === me.id)
    .sort((a, b) => a.createdAt - b.createdAt)
    .slice(-MAX_LISTINGS)
    .map((listing) => ({
      id: `listing-${listing.id}`,
      title: 'ملخص إعلانك',
      body: `${listing.title} · المشاهدات ${listing.views} · المكالمات ${listing.calls}`,
    })),
  ...db.hub.notices
    .filter(({ user }) => user === me.id)
    .map(({ id, title, body }) => ({ id, title, body })),
];

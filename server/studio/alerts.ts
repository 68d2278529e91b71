import { readHub } from '@/core/wire/studio/hub';

import { refuse } from '../http';
import { sellerName, shopName } from '../records';
import type { Desk, Family } from './family';

const MOST = 5;

/** News of the member's own goods, and of the shops they follow. */
export const alerts: Family = {
  actions: {
    'discovery.read': open,
    'hub.read': open,
  },

  about({ state, db, me }) {
    const opened = db.readAlerts[me.id] ?? [];
    const active = [...state.listings.values()]
      .filter(({ status }) => status === 'active')
      .sort((a, b) => b.createdAt - a.createdAt);
    return {
      hub: {
        ...readHub({}),
        notices: active
          .filter(({ sellerId }) => sellerId === me.id)
          .map((listing) => ({
            id: `listing-${listing.id}`,
            title: 'ملخص إعلانك',
            body: `${listing.title} · المشاهدات ${listing.views} · المكالمات ${listing.calls}`,
            read: opened.includes(`listing-${listing.id}`),
          }))
          .toReversed(),
      },
      discoveryNotices: active
        .flatMap(({ id: product, sellerId, title }) => {
          const seller = state.accounts.get(sellerId);
          if (!seller || !shopName(seller) || !state.follows.get(me.id)?.has(sellerId)) return [];
          const alert = `offer-${product}`;
          return {
            id: alert,
            read: opened.includes(alert),
            seller: sellerName(seller),
            title,
            product,
          };
        })
        .slice(0, MOST),
    };
  },
};

function open({ db, me }: Desk, { id }: Record<string, unknown>): void {
  if (id !== undefined && typeof id !== 'string') refuse(400, 'التنبيه غير موجود.');
  if (id !== undefined) (db.readAlerts[me.id] ??= []).push(id);
}

import { refuse } from '../http';
import { sellerName, shopName } from '../records';
import type { Family } from './family';

const MOST = 5;

/** News of the shops that a member follows. */
export const alerts: Family = {
  actions: {
    'discovery.read'({ db, me }, { id }) {
      if (typeof id !== 'string') return refuse(400, 'التنبيه غير موجود.');
      (db.readAlerts[me.id] ??= []).push(id);
    },
  },

  about({ state, db, me }) {
    const opened = db.readAlerts[me.id] ?? [];
    return {
      discoveryNotices: [...state.listings.values()]
        .filter(({ status }) => status === 'active')
        .sort((a, b) => b.createdAt - a.createdAt)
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

/*
 * Shows a member the last few open offers of the shops they follow, latest entry first, and keeps
 * the ids of the alerts they have read in the database.
 */
import { isOfferOpen } from '@/shop/rules/sales';

import { refuse } from '../http';
import type { StudioPart } from './part';

const MAX_ALERTS = 5;

/** New offers in the shops that a member follows. */
export const alerts: StudioPart = {
  actions: {
    'discovery.read'({ db, me }, { id }) {
      if (typeof id !== 'string') return refuse(400, 'التنبيه غير موجود.');
      (db.readAlerts[me.id] ??= []).push(id);
    },
  },

  dataFor({ state, db, me, now }) {
    // Undefined for a member without an entry; the optional call in the filter then lets no offer
    // through.
    const follows = state.follows.get(me.id);
    const readIds = db.readAlerts[me.id] ?? [];
    return {
      discoveryNotices: db.offers
        .filter((offer) => follows?.has(offer.seller) && isOfferOpen(offer, now))
        .slice(-MAX_ALERTS)
        .toReversed()
        .map(({ id, sellerName: seller, title, product }) => ({
          id,
          read: readIds.includes(id),
          seller,
          title,
          product,
        })),
    };
  },
};

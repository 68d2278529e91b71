/*
 * Keeps one reduced price per offer for members who have the offer in a list. The seller's action
 * checks the price and end time, swaps out the offer's earlier special and notifies those who keep
 * the offer now. Reading goes the other way: the list of deals and specialPrice run each stored
 * special through isFor, which decides for the current member alone.
 */
import { isOnSale } from '@/shop/rules/sales';

import { refuse } from '../../http';
import { notify } from '../../notices';
import type { Context } from '../part';
import type { SpecialPrice } from './database';
import { comingTime, whole } from './input';
import type { TeamPart } from './part';

/** Prices for members who keep an offer in a list. The seller never learns who they are. */
export const specials: TeamPart = {
  actions: {
    'ops.favorites.offer'(context, input) {
      const { state, db, me } = context;
      const offer = db.offers.find((offer) => offer.id === input.offer && offer.seller === me.id);
      if (!offer) return refuse(403, 'اختر عرضًا تملكه.');
      const price = whole(input.price, 1);
      // Strictly lower: for an offer at 500, 499 passes and 500 is refused.
      if (price >= offer.price) refuse(400, 'اكتب سعرًا خاصًا أقل من سعر العرض.');
      // All input is read before anything is stored, so a refusal leaves the old special in force.
      const special = { offer: offer.id, price, expires: comingTime(context, input.expires) };
      const otherSpecials = db.team.specials.filter((oldSpecial) => oldSpecial.offer !== offer.id);
      // Dropping the offer's old entry first matters because specialPrice takes the first match.
      db.team.specials = [...otherSpecials, special];

      const lists = db.hub.collections.filter(({ offers }) => offers.includes(offer.id));
      // Several lists of one owner give one notice.
      for (const keeper of new Set(lists.map(({ owner }) => owner))) {
        if (keeper === me.id) continue;
        notify(state, keeper, {
          title: 'سعر خاص لك على منتج في قائمتك',
          body: offer.title,
          route: '/operations?section=loyalty',
          kind: 'alerts',
          tab: 'alerts',
          icon: 'price',
        });
      }
    },
  },

  dataFor: (context) => ({
    deals: context.db.team.specials
      .filter((special) => isFor(context, special))
      .map(({ offer, price }) => ({ offer, price })),
  }),
};

/** The price for a shopper who keeps the offer in a list. */
export const specialPrice = (context: Context, offer: string): number | undefined =>
  context.db.team.specials.find((special) => special.offer === offer && isFor(context, special))
    ?.price;

/**
 * Being in a list counts at the moment of reading, so a member who adds the offer after the
 * notices went out gets the price too, until it expires. The seller is left out even with the
 * offer in a list of their own.
 */
function isFor({ db, me, now }: Context, { offer: id, expires }: SpecialPrice): boolean {
  const offer = db.offers.find((offer) => offer.id === id);
  return (
    expires > now &&
    offer !== undefined &&
    offer.seller !== me.id &&
    isOnSale(offer, now) &&
    db.hub.collections.some(({ owner, offers }) => owner === me.id && offers.includes(id))
  );
}

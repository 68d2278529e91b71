/*
 * Lets a seller set a lower price on an offer for the members who keep it in a list, and works out
 * who gets it. The action stores one price per offer and notifies the current keepers. Who
 * benefits isn't stored: dataFor and specialPrice both ask isFor, which checks the lists, the end
 * time and the offer at the moment of reading.
 */
import { isOfferOpen } from '@/shop/rules/sales';

import { refuse } from '../../http';
import { notify } from '../../notices';
import type { Context } from '../part';
import type { SpecialPrice } from './database';
import { comingTime, wholeNumber } from './input';
import type { TeamPart } from './part';

/** Prices for members who keep an offer in a list. The seller never learns who they are. */
export const specialPrices: TeamPart = {
  actions: {
    'ops.favorites.offer'(context, input) {
      const { state, db, me } = context;
      // An unknown offer and another seller's offer both end in the same 403.
      const offer = db.offers.find((offer) => offer.id === input.offer && offer.seller === me.id);
      if (!offer) return refuse(403, 'اختر عرضًا تملكه.');
      const price = wholeNumber(input.price, 1);
      if (price >= offer.price) refuse(400, 'اكتب سعرًا خاصًا أقل من سعر العرض.');
      // A bad end time is refused here, before the earlier special price is replaced.
      const special = { offer: offer.id, price, expires: comingTime(context, input.expires) };
      const otherSpecials = db.team.specialPrices.filter(
        (oldSpecial) => oldSpecial.offer !== offer.id,
      );
      db.team.specialPrices = [...otherSpecials, special];

      const lists = db.hub.collections.filter(({ offers }) => offers.includes(offer.id));
      // The set makes sure that a member with the offer in two lists is notified once.
      for (const keeperId of new Set(lists.map(({ owner }) => owner))) {
        // Sellers may keep their own offers in lists, but get neither the notice nor the price.
        if (keeperId === me.id) continue;
        notify(state, keeperId, {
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
    deals: context.db.team.specialPrices
      .filter((special) => isFor(context, special))
      .map(({ offer, price }) => ({ offer, price })),
  }),
};

/** The price for a shopper who keeps the offer in a list. */
export const specialPrice = (context: Context, offerId: string): number | undefined =>
  context.db.team.specialPrices.find(
    (special) => special.offer === offerId && isFor(context, special),
  )?.price;

function isFor({ db, me, now }: Context, { offer: id, expires }: SpecialPrice): boolean {
  const offer = db.offers.find((offer) => offer.id === id);
  // Expired prices stay stored and are just passed over. The times are compared as text, so both
  // need the same ISO format. Taking the offer off the last list ends the price for that member.
  return (
    expires > now &&
    offer !== undefined &&
    offer.seller !== me.id &&
    isOfferOpen(offer, now) &&
    db.hub.collections.some(({ owner, offers }) => owner === me.id && offers.includes(id))
  );
}

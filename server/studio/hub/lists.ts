import { money } from '@/core/amounts';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { isOfferOpen } from '@/shop/rules/sales';

import { refuse } from '../../http';
import type { Context } from '../part';
import type { OfferWatch } from './database';
import { requiredText, wholeNumber } from './input';
import { addNotice } from './notices';
import type { HubPart } from './part';

const MAX_OFFERS = 200;

/** Members' lists of offers, and the offers whose price and stock they watch. */
export const lists: HubPart = {
  actions: {
    /** Creates a list, or changes the one with this `id`. */
    'hub.collection'({ db, me, newId }, input) {
      const { collections } = db.hub;
      const collection = collections.find(
        (collection) => collection.id === input.id && collection.owner === me.id,
      );
      if (input.id !== undefined && !collection) refuse(404, 'القائمة غير موجودة.');
      const name = requiredText(input.name);
      const offers = Array.isArray(input.offers) ? [...new Set<string>(input.offers)] : [];
      // A list may keep offers that are no longer in the shops.
      const mayKeep = (offerId: string) =>
        collection?.offers.includes(offerId) || db.offers.some((offer) => offer.id === offerId);
      if (offers.length > MAX_OFFERS || !offers.every(mayKeep)) refuse(400, 'راجع عناصر القائمة.');
      if (collection) Object.assign(collection, { name, offers });
      else collections.push({ id: newId(), owner: me.id, name, offers });
    },

    'hub.watch'(context, input) {
      const { db, me } = context;
      const otherWatches = db.hub.watches.filter(
        ({ owner, offer }) => owner !== me.id || offer !== input.offer,
      );
      if (input.enabled === false) {
        db.hub.watches = otherWatches;
        return;
      }
      const offer = db.offers.find((offer) => offer.id === input.offer);
      if (!offer) return refuse(404, 'العرض غير موجود.');
      const target = wholeNumber(input.target, 0);
      const watch = { owner: me.id, offer: offer.id, target, ...currentState(context, offer) };
      // If the price is already low enough, the next check finds that it has fallen, and notifies the member.
      if (offer.price <= target) watch.price = target + 1;
      db.hub.watches = [...otherWatches, watch];
    },
  },

  dataFor: ({ db, me }) => ({
    collections: db.hub.collections
      .filter(({ owner }) => owner === me.id)
      .map(({ owner: _owner, ...collection }) => collection),
    watches: db.hub.watches.filter(({ owner }) => owner === me.id).map(({ offer }) => ({ offer })),
  }),
};

const currentState = ({ now }: Pick<Context, 'now'>, offer: CatalogOffer) => ({
  price: offer.price,
  available: offer.stock > 0 && isOfferOpen(offer, now),
});

/** Whether the offer's price or availability has changed since the last check. */
export function hasChanged({ db, now }: Pick<Context, 'db' | 'now'>, watch: OfferWatch): boolean {
  const offer = db.offers.find(({ id }) => id === watch.offer);
  if (!offer) return false;
  const { price, available } = currentState({ now }, offer);
  return price !== watch.price || available !== watch.available;
}

/** Notifies the member of a lower price or new stock, and remembers the offer's current state. */
export function updateWatch(context: Context, { owner, offer: id }: OfferWatch): void {
  const watch = context.db.hub.watches.find(
    (watch) => watch.owner === owner && watch.offer === id,
  )!;
  const offer = context.db.offers.find((offer) => offer.id === id)!;
  const { price, available } = currentState(context, offer);
  const summary = `${offer.title} · ${money(price, offer.currency)}`;
  const isBack = available && !watch.available;
  // Without a target, any price below the last one counts.
  const maxPrice = watch.target || watch.price - 1;
  const hasFallen = price <= maxPrice && watch.price > maxPrice;
  if (isBack) addNotice(context, owner, 'عاد المنتج إلى المخزون', summary);
  else if (hasFallen) addNotice(context, owner, 'انخفض السعر', summary);
  Object.assign(watch, { price, available });
}

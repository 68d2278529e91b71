import { money } from '@/core/amounts';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { isOnSale } from '@/shop/rules/sales';

import { refuse } from '../../http';
import type { Context } from '../part';
import type { OfferWatch } from './database';
import { requiredText, whole } from './input';
import { tell } from './notices';
import type { HubPart } from './part';

const MAX_OFFERS = 200;

/** Members' lists of offers, and the offers whose price and stock they watch. */
export const lists: HubPart = {
  actions: {
    /** Creates a list, or changes the one with this `id`. */
    'hub.collection'({ db, me, id }, sent) {
      const { collections } = db.hub;
      const known = collections.find((one) => one.id === sent.id && one.owner === me.id);
      if (sent.id !== undefined && !known) refuse(404, 'القائمة غير موجودة.');
      const name = requiredText(sent.name);
      const offers = Array.isArray(sent.offers) ? [...new Set<string>(sent.offers)] : [];
      // A list may keep offers that are no longer in the shops.
      const mayStand = (offer: string) =>
        known?.offers.includes(offer) || db.offers.some((one) => one.id === offer);
      if (offers.length > MAX_OFFERS || !offers.every(mayStand)) refuse(400, 'راجع عناصر القائمة.');
      if (known) Object.assign(known, { name, offers });
      else collections.push({ id: id(), owner: me.id, name, offers });
    },

    'hub.watch'(context, sent) {
      const { db, me } = context;
      const others = db.hub.watches.filter(
        ({ owner, offer }) => owner !== me.id || offer !== sent.offer,
      );
      if (sent.enabled === false) {
        db.hub.watches = others;
        return;
      }
      const offer = db.offers.find((one) => one.id === sent.offer);
      if (!offer) return refuse(404, 'العرض غير موجود.');
      const target = whole(sent.target, 0);
      const watch = { owner: me.id, offer: offer.id, target, ...currentState(context, offer) };
      // If the price is already low enough, the next check finds that it has fallen, and notifies the member.
      if (offer.price <= target) watch.price = target + 1;
      db.hub.watches = [...others, watch];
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
  available: offer.stock > 0 && isOnSale(offer, now),
});

/** Whether the offer's price or availability has changed since the last check. */
export function hasChanged({ db, now }: Pick<Context, 'db' | 'now'>, watch: OfferWatch): boolean {
  const offer = db.offers.find(({ id }) => id === watch.offer);
  if (!offer) return false;
  const { price, available } = currentState({ now }, offer);
  return price !== watch.price || available !== watch.available;
}

/** Notifies the member of a lower price or new stock, and remembers the offer's current state. */
export function checkWatch(context: Context, { owner, offer: id }: OfferWatch): void {
  const watch = context.db.hub.watches.find((one) => one.owner === owner && one.offer === id)!;
  const offer = context.db.offers.find((one) => one.id === id)!;
  const { price, available } = currentState(context, offer);
  const told = `${offer.title} · ${money(price, offer.currency)}`;
  const isBack = available && !watch.available;
  // Without a target, any price below the last one counts.
  const highest = watch.target || watch.price - 1;
  const hasFallen = price <= highest && watch.price > highest;
  if (isBack) tell(context, owner, 'عاد المنتج إلى المخزون', told);
  else if (hasFallen) tell(context, owner, 'انخفض السعر', told);
  Object.assign(watch, { price, available });
}

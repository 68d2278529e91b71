import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { keepSame } from '@/lib/keepSame';

import { offlineSnapshot } from './offline';

// The same listing stands in many lists at once, each with the record that it was read from. What has
// been heard of it since is kept here, so that every copy shows the same.

interface Listing extends Offer {
  id: number;
  fav?: boolean;
}

/** What a buyer decides by. The attributes belong to the price: they tell what is free or reserved. */
interface Offer {
  currency?: string;
  price?: number;
  status?: string;
  deal?: number;
  n?: number;
  attrs?: object;
}

interface News {
  /** The server's answer to the user's last press on the heart. */
  press?: { saved: boolean; at: number };
  offer?: Offer;
}

/** A reply that arrives so soon may have set out before the press. */
const UNDER_WAY_MS = 15_000;

const news = createStore<ReadonlyMap<number, News>>(() => new Map());

/** Whether the user has saved the listing. */
export const useHeart = ({ id, fav = false }: Listing): boolean =>
  useStore(news, (now) => now.get(id)?.press?.saved ?? fav);

/** A listing of a list, as it stands by now. */
export function useNewest<Shown extends Listing>(listing: Shown): Shown {
  const offer = useStore(news, (now) => now.get(listing.id)?.offer);
  return offer && offer.currency === listing.currency ? { ...listing, ...offer } : listing;
}

/** To be called with the server's answer to a press on a heart. */
export const pressed = (id: number, saved: boolean) =>
  keep(id, { press: { saved, at: Date.now() } });

/** To be called with every listing of a list that the server sends: its word replaces older news. */
export function hearOf(listing: Listing): void {
  // A reply from the phone's cache is older than the news.
  if (news.getState().has(listing.id) && !offlineSnapshot()) learn(listing);
}

/** To be called with what a listing's own page says, or its owner's list: older lists follow it. */
export function learn({ id, fav, currency, price, status, deal, n, attrs }: Listing): void {
  const press = news.getState().get(id)?.press;
  const knowsBetter = fav !== undefined && press && Date.now() - press.at >= UNDER_WAY_MS;
  keep(id, {
    offer: { currency, price, status, deal, n, attrs },
    ...(knowsBetter && { press: { ...press, saved: fav } }),
  });
}

/** For whoever signs in next. */
export const forgetNews = () => news.setState(new Map(), true);

function keep(id: number, change: News): void {
  const known = news.getState();
  const before = known.get(id);
  const now = keepSame(before, { ...before, ...change });
  if (now !== before) news.setState(new Map(known).set(id, now), true);
}

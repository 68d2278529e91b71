import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { createStore } from 'zustand/vanilla';

import { keepSame } from '@/lib/keepSame';

import { offlineSnapshot } from './offline';

// The same listing stands in many lists at once, each with the record that it was read from. What has
// been heard of it since is kept here, so that every copy shows the same.

interface Listing extends Offer {
  id: number;
  fav?: boolean;
  /** The seller. */
  user_id?: number;
}

/** What a buyer decides by. The attributes belong to the price: they tell what is free or reserved. */
interface Offer {
  currency?: string;
  price?: number;
  status?: string;
  deal?: number;
  n?: number;
  attrs?: { _reserved?: boolean };
}

interface News {
  /** The server's answer to the user's last press on the heart. */
  press?: { saved: boolean; at: number };
  offer?: Offer;
  /** When it was last another one by the word of a page, which is newer than that of lists on their way. */
  since?: number;
  seller?: number;
}

interface Heard {
  /** The same map for as long as somebody is signed in: a seller's list tells of hundreds at once. */
  news: Map<number, News>;
  /** Whom the user has blocked since the app opened. */
  blocked: ReadonlySet<number>;
  /** How often they have thought better of it. */
  unblocked: number;
}

/** A reply that arrives so soon may have set out before the news. */
const isUnderWay = (since = 0) => Date.now() - since < 15_000;

const nothing = (): Heard => ({ news: new Map(), blocked: new Set(), unblocked: 0 });
const heard = createStore(nothing);

const newsOf = (id: number): News | undefined => heard.getState().news.get(id);

/** Whether the user has saved the listing. */
export const useHeart = ({ id, fav = false }: Listing): boolean =>
  useStore(heard, () => newsOf(id)?.press?.saved ?? fav);

/** A listing of a list, as it stands by now. */
export function useNewest<Shown extends Listing>(listing: Shown): Shown {
  const offer = useStore(heard, () => newsOf(listing.id)?.offer);
  return offer && offer.currency === listing.currency && differs(offer, listing)
    ? { ...listing, ...offer }
    : listing;
}

const differs = (offer: Offer, shown: Offer) =>
  offer.price !== shown.price ||
  offer.status !== shown.status ||
  offer.attrs?._reserved !== shown.attrs?._reserved;

/** Whether a listing is still there for the user: neither deleted by them nor of somebody blocked. */
export function isThere({ id }: Pick<Listing, 'id'>): boolean {
  const { offer, seller } = newsOf(id) ?? {};
  return offer?.status !== DELETED && !(seller && isBlocked(seller));
}

/** Rises when somebody is unblocked: what was taken out of a list may come again. */
export const useUnblocked = (): number => useStore(heard, ({ unblocked }) => unblocked);

export const isBlocked = (seller: number): boolean => heard.getState().blocked.has(seller);

/** What is still there of a list. */
export function useThere<Shown extends Listing>(listings: readonly Shown[]): Shown[] {
  // Each piece of news compares these alone: mostly there are none.
  const gone = useStore(
    heard,
    useShallow(() => listings.filter((one) => !isThere(one))),
  );
  return listings.filter((one) => !gone.includes(one));
}

/** To be called with the server's answer to a press on a heart. */
export const pressed = (id: number, saved: boolean) =>
  keep(id, { press: { saved, at: Date.now() } });

/** To be called with every listing of a list that the server sends: its word replaces older news. */
export function hearOf(listing: Listing): void {
  const news = newsOf(listing.id);
  // A reply from the phone's cache is older than the news.
  if (!news || offlineSnapshot()) return;
  hearHeart(listing);
  if (!isUnderWay(news.since)) keep(listing.id, { offer: offerOf(listing) });
}

/** To be called with what a listing's own page says, or its owner's list: older lists follow it. */
export function learn(listing: Listing): void {
  hearHeart(listing);
  const offer = offerOf(listing);
  const before = newsOf(listing.id)?.offer;
  // The first sight of a listing is no news.
  keep(listing.id, { offer, ...(before && differs(before, offer) && { since: Date.now() }) });
  if (listing.user_id) noteSeller(listing.id, listing.user_id);
}

function hearHeart({ id, fav }: Listing): void {
  const press = newsOf(id)?.press;
  if (press && fav !== undefined && !isUnderWay(press.at)) {
    keep(id, { press: { ...press, saved: fav } });
  }
}

const offerOf = ({ currency, price, status, deal, n, attrs }: Listing): Offer => ({
  currency,
  price,
  status,
  deal,
  n,
  attrs,
});

/** To be called once the user has deleted a listing of theirs. */
export const noteDeletion = (id: number) =>
  keep(id, { offer: { status: DELETED }, since: Date.now() });

/** To be called with whose a listing is, where no record tells. */
export const noteSeller = (id: number, seller: number) => keep(id, { seller });

/** To be called once the user has blocked somebody, or no longer does. */
export const noteBlock = (seller: number, now: boolean) =>
  heard.setState(({ blocked, unblocked }) => {
    const others = [...blocked].filter((one) => one !== seller);
    return now
      ? { blocked: new Set([...others, seller]) }
      : { blocked: new Set(others), unblocked: unblocked + 1 };
  });

/** For whoever signs in next. */
export const forgetNews = () => heard.setState(nothing());

const DELETED = 'deleted';

function keep(id: number, change: News): void {
  const before = newsOf(id);
  const now = keepSame(before, { ...before, ...change });
  if (now === before) return;
  heard.getState().news.set(id, now);
  heard.setState({});
}

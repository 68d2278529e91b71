import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { createStore } from 'zustand/vanilla';

import { keepSame } from '@/lib/keepSame';

import { offlineSnapshot } from './offline';

// A listing can be in many lists, each with its own copy. This store holds what the app has learned since the
// lists were loaded (price, status, heart, blocked seller), so that all copies look the same.

interface Listing extends ListingState {
  id: number;
  fav?: boolean;
  /** The seller's id. */
  user_id?: number;
}

/** The data that may change while a list is open. */
interface ListingState {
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
  state?: ListingState;
  /** When a page last showed a changed price or status. Lists requested earlier must not overwrite it. */
  changedAt?: number;
  seller?: number;
}

interface NewsState {
  /** Changed in place, not copied, since a seller's own list updates hundreds of listings at once. */
  news: Map<number, News>;
  /** The sellers whom the user has blocked since the app opened. */
  blocked: ReadonlySet<number>;
  unblockCount: number;
  /** The number of presses on a heart that the server has answered. */
  savedRevision: number;
}

/** Whether a reply that arrives now may have been sent before `since`. */
const mayPredate = (since = 0) => Date.now() - since < 15_000;

const noNews = (): NewsState => ({
  news: new Map(),
  blocked: new Set(),
  unblockCount: 0,
  savedRevision: 0,
});
const newsStore = createStore(noNews);

const newsOf = (id: number): News | undefined => newsStore.getState().news.get(id);

/** Whether the user has saved the listing. */
export const useHeart = ({ id, fav = false }: Listing): boolean =>
  useStore(newsStore, () => newsOf(id)?.press?.saved ?? fav);

/** A `view` for `useResource`: reloads the saved listings once the server has answered a press on a heart. */
export const useSavedRevision = (): string =>
  useStore(newsStore, ({ savedRevision }) => String(savedRevision));

/** Returns the listing with its newest price and status. */
export function useNewest<Shown extends Listing>(listing: Shown): Shown {
  const state = useStore(newsStore, () => newsOf(listing.id)?.state);
  return state && state.currency === listing.currency && differs(state, listing)
    ? { ...listing, ...state }
    : listing;
}

const differs = (a: ListingState, b: ListingState) =>
  a.price !== b.price || a.status !== b.status || a.attrs?._reserved !== b.attrs?._reserved;

/** False for a listing that the user has deleted, or whose seller they have blocked. */
export function isStillShown({ id }: Pick<Listing, 'id'>): boolean {
  const { state, seller } = newsOf(id) ?? {};
  return state?.status !== DELETED && !(seller && isBlocked(seller));
}

/** Goes up by one when the user unblocks somebody, whose listings may then return to the lists. */
export const useUnblockCount = (): number =>
  useStore(newsStore, ({ unblockCount }) => unblockCount);

export const isBlocked = (sellerId: number): boolean => newsStore.getState().blocked.has(sellerId);

/** Returns the listings for which `isStillShown` is true. */
export function useStillShown<Shown extends Listing>(listings: readonly Shown[]): Shown[] {
  // Selects the removed listings (usually none), so that the component rarely renders again.
  const removed = useStore(
    newsStore,
    useShallow(() => listings.filter((listing) => !isStillShown(listing))),
  );
  return listings.filter((listing) => !removed.includes(listing));
}

/** Records the server's answer to a press on the heart. */
export function noteHeart(id: number, isSaved: boolean): void {
  updateNews(id, { press: { saved: isSaved, at: Date.now() } });
  newsStore.setState(({ savedRevision }) => ({ savedRevision: savedRevision + 1 }));
}

/** Records a listing from a list that the server has just sent. It replaces older data. */
export function noteFromList(listing: Listing): void {
  const news = newsOf(listing.id);
  // A reply from the phone's cache is older than the recorded data.
  if (!news || offlineSnapshot()) return;
  updateHeart(listing);
  if (!mayPredate(news.changedAt)) updateNews(listing.id, { state: stateOf(listing) });
}

/** Records a listing from its own page or its seller's list. Older lists then show the same. */
export function noteFromPage(listing: Listing): void {
  updateHeart(listing);
  const state = stateOf(listing);
  const oldState = newsOf(listing.id)?.state;
  // A listing that is recorded for the first time hasn't changed.
  const hasChanged = oldState !== undefined && differs(oldState, state);
  updateNews(listing.id, hasChanged ? { state, changedAt: Date.now() } : { state });
  if (listing.user_id) noteSeller(listing.id, listing.user_id);
}

function updateHeart({ id, fav }: Listing): void {
  const press = newsOf(id)?.press;
  if (press && fav !== undefined && !mayPredate(press.at)) {
    updateNews(id, { press: { ...press, saved: fav } });
  }
}

const stateOf = ({ currency, price, status, deal, n, attrs }: Listing): ListingState => ({
  currency,
  price,
  status,
  deal,
  n,
  attrs,
});

export const noteDeletion = (id: number) =>
  updateNews(id, { state: { status: DELETED }, changedAt: Date.now() });

/** Records who sells a listing, since the listings in lists don't say so. */
export const noteSeller = (id: number, sellerId: number) => updateNews(id, { seller: sellerId });

/** Records that the user has blocked a seller, or unblocked them. */
export const noteBlock = (sellerId: number, shouldBlock: boolean) =>
  newsStore.setState(({ blocked, unblockCount }) => {
    const otherSellers = [...blocked].filter((id) => id !== sellerId);
    return shouldBlock
      ? { blocked: new Set([...otherSellers, sellerId]) }
      : { blocked: new Set(otherSellers), unblockCount: unblockCount + 1 };
  });

/** Called when the account changes. */
export const forgetNews = () => newsStore.setState(noNews());

const DELETED = 'deleted';

function updateNews(id: number, change: News): void {
  const oldNews = newsOf(id);
  const news = keepSame(oldNews, { ...oldNews, ...change });
  if (news === oldNews) return;
  newsStore.getState().news.set(id, news);
  newsStore.setState({});
}

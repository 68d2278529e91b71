import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { Api } from '@/core/marketApi';
import { readHeart, type ListingRecord } from '@/core/wire/listing';

// The same listing stands in many lists at once, each with the record it was loaded with. What the
// user has saved or unsaved since is kept here, by user, so that every copy shows the same heart.

type Hearts = ReadonlyMap<string, boolean>;

const hearts = createStore<Hearts>(() => new Map());

const keyOf = (userId: number, listingId: number) => `${userId}:${listingId}`;

/** Whether the user has saved the listing. */
export function useFavourite(userId: number | undefined, listing: ListingRecord): boolean {
  return useStore(hearts, (now) => {
    const since = userId === undefined ? undefined : now.get(keyOf(userId, listing.id));
    return since ?? listing.fav === true;
  });
}

/** Saves or unsaves on the server, which tells the new state. */
export async function toggleFavourite(userId: number, listingId: number): Promise<void> {
  const { fav } = readHeart(await Api.toggleFav(listingId));
  remember(new Map([[keyOf(userId, listingId), fav]]));
}

/** Call it with records fresh from the server: they know more than an earlier press. */
export function learnFavourites(
  userId: number | undefined,
  listings: readonly ListingRecord[],
): void {
  if (userId === undefined) return;
  const now = hearts.getState();
  const changed = new Map<string, boolean>();
  for (const { id, fav } of listings) {
    const key = keyOf(userId, id);
    if (now.has(key) && fav !== undefined && now.get(key) !== fav) changed.set(key, fav);
  }
  if (changed.size) remember(changed);
}

const remember = (changed: Hearts) => hearts.setState((now) => new Map([...now, ...changed]), true);

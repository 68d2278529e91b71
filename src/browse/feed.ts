import { marketQuery } from '@/core/marketApi';
import { get, send } from '@/core/requests';
import { readFeedPage, readNewListingCount, readTotal } from '@/core/wire/listing';

import type { SearchQuery } from './query';

export const FeedApi = {
  feed: (params: object) => get(`/api/m/feed${marketQuery(params)}`).then(readFeedPage),
  newCount: (params: object) =>
    get(`/api/m/feed/new-count${marketQuery(params)}`).then(readNewListingCount),
  /** Reports which listings the user has seen. Errors are ignored. */
  async impressions(ids: readonly number[]): Promise<void> {
    if (!ids.length) return;
    await send('POST', '/api/m/feed/impressions', { ids: ids.slice(0, 100) }).catch(() => {});
  },
  /** The number of listings that a search finds. */
  async count(query: SearchQuery & { observe?: 1 }): Promise<number> {
    const path = `/api/m/listings${marketQuery({ ...query, page: undefined, count: 1 })}`;
    return (await get(path).then(readTotal)).total;
  },
};

/** A random seed for the order of the feed. */
export const newSeed = () => Math.floor(Math.random() * 0xffffffff);

/** Returns a function that gives the next random number. The same seed always gives the same numbers. */
function randomNumbers(seed: number): () => number {
  let state = seed >>> 0 || 1;
  return () => {
    state = (Math.imul(state ^ (state >>> 15), 2246822507) + 2654435769) >>> 0;
    return state;
  };
}

/** Shuffles a list. The same seed always gives the same order. */
export function shuffleWith<Item>(list: readonly Item[], seed: number): Item[] {
  const shuffled = [...list];
  const nextNumber = randomNumbers(seed);
  for (let last = shuffled.length - 1; last > 0; last--) {
    const swapIndex = nextNumber() % (last + 1);
    [shuffled[last], shuffled[swapIndex]] = [shuffled[swapIndex] as Item, shuffled[last] as Item];
  }
  return shuffled;
}

import { inMarket } from '@/core/marketApi';
import { get, send } from '@/core/requests';
import { readFeedPage } from '@/core/wire/listing';

import type { SearchQuery } from './query';

export const FeedApi = {
  feed: (params: object) => get(`/api/m/feed${inMarket(params)}`).then(readFeedPage),
  newCount: (params: object) => get<{ count: number }>(`/api/m/feed/new-count${inMarket(params)}`),
  /** Which listings were really looked at; nobody waits for the answer. */
  async impressions(ids: readonly number[]): Promise<void> {
    if (!ids.length) return;
    await send('POST', '/api/m/feed/impressions', { ids: ids.slice(0, 100) }).catch(() => {});
  },
  /** How many listings a search would find. */
  async count(query: SearchQuery & { observe?: 1 }): Promise<number> {
    const path = `/api/m/listings${inMarket({ ...query, page: undefined, count: 1 })}`;
    const { total } = await get<{ total?: unknown }>(path);
    return typeof total === 'number' ? total : 0;
  },
};

/** Another seed, another order of the feed. */
export const newSeed = () => Math.floor(Math.random() * 0xffffffff);

// An endless feed shows its listings again, one repeat cycle after the other. The copies carry
// their cycle, so that a list can hold the same listing several times.

export interface Identified {
  id: number | string;
  _cycle?: number;
}

/** The highest repeat cycle. */
export const MAX_CYCLES = 200;

/** A listing doesn't come back within so many entries. */
export const RECENT_WINDOW = 20;

/** The key of an entry in every list that draws it. */
export const cycleKey = ({ id, _cycle }: Identified) => (_cycle ? `${id}~${_cycle}` : String(id));

/** The list with a page added: new listings in the first pass, numbered copies in a repeat cycle. */
export function appendCycle<Item extends Identified>(
  list: readonly Item[],
  page: readonly Item[],
  cycle = 0,
): Item[] {
  const merged = [...list];
  const ids = new Set(list.map(({ id }) => id));
  if (!cycle) {
    for (const item of page) {
      if (ids.has(item.id)) continue;
      ids.add(item.id);
      merged.push(item);
    }
    return merged;
  }
  for (const { id } of page) ids.add(id);
  const recent = Math.min(RECENT_WINDOW, Math.floor(ids.size / 2));
  const keys = new Set(list.map(cycleKey));
  for (const item of page) {
    const copy = { ...item, _cycle: cycle };
    const isRecent = recent > 0 && merged.slice(-recent).some(({ id }) => id === item.id);
    if (keys.has(cycleKey(copy)) || isRecent) continue;
    keys.add(cycleKey(copy));
    merged.push(copy);
  }
  return merged;
}

/** The same seed gives the same order. */
export function shuffleWith<Item>(list: readonly Item[], seed: number): Item[] {
  const shuffled = [...list];
  let state = seed >>> 0 || 1;
  for (let last = shuffled.length - 1; last > 0; last--) {
    state = (Math.imul(state ^ (state >>> 15), 2246822507) + 2654435769) >>> 0;
    const other = state % (last + 1);
    [shuffled[last], shuffled[other]] = [shuffled[other] as Item, shuffled[last] as Item];
  }
  return shuffled;
}

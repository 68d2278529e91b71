import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { usePreferences } from '@/locale/preferences';

import { sanitizeListParams, searchKeyOf, type SearchQuery } from '../query';

// The results of a search stay open while it is deleted where saved searches are managed.

/** How often a search was deleted since the app opened. */
const deletions = createStore<Readonly<Record<string, number>>>(() => ({}));

/** Rises once a search is no longer saved: what was said of it before is out of date. */
export function useDeletions(query: SearchQuery): number {
  const market = usePreferences((preferences) => preferences.market);
  const key = keyOf({ ...query, country: query.country ?? market });
  return useStore(deletions, (now) => now[key] ?? 0);
}

export function searchDeleted(query: object): void {
  const key = keyOf(query);
  deletions.setState((now) => ({ [key]: (now[key] ?? 0) + 1 }));
}

/** The server keeps a search in its own words. */
const keyOf = (query: object) => searchKeyOf(sanitizeListParams(query) ?? {});

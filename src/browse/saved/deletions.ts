import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { usePreferences } from '@/locale/preferences';

import { sanitizeListParams, searchKeyOf, type SearchQuery } from '../query';

// Search results may still be open when their search is deleted on the page of saved searches.

/** By search, how often it was deleted since the app's start. */
const deletions = createStore<Readonly<Record<string, number>>>(() => ({}));

/** Rises when the saved search is deleted, and its results should no longer show it as saved. */
export function useDeletions(query: SearchQuery): number {
  const market = usePreferences((preferences) => preferences.market);
  const key = keyOf({ ...query, country: query.country ?? market });
  return useStore(deletions, (now) => now[key] ?? 0);
}

export function searchDeleted(query: object): void {
  const key = keyOf(query);
  deletions.setState((now) => ({ [key]: (now[key] ?? 0) + 1 }));
}

/** The server changes the query that it saves, so both go through the same check. */
const keyOf = (query: object) => searchKeyOf(sanitizeListParams(query) ?? {});

import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { usePreferences } from '@/locale/preferences';

import { sanitizeListParams, searchKeyOf, type SearchQuery } from '../query';

// Search results may still be open when their search is deleted on the page of saved searches.

/** How often each search was deleted since the app's start. */
const deletionCounts = createStore<Readonly<Record<string, number>>>(() => ({}));

/** Goes up when the saved search is deleted. Its results then no longer show it as saved. */
export function useDeletionCount(query: SearchQuery): number {
  const market = usePreferences((preferences) => preferences.market);
  const key = keyOf({ ...query, country: query.country ?? market });
  return useStore(deletionCounts, (counts) => counts[key] ?? 0);
}

export function countDeletion(query: object): void {
  const key = keyOf(query);
  deletionCounts.setState((counts) => ({ [key]: (counts[key] ?? 0) + 1 }));
}

/** Cleans the query first: the server does the same before it saves one, and the keys have to match. */
const keyOf = (query: object) => searchKeyOf(sanitizeListParams(query) ?? {});

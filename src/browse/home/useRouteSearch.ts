import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useRouteParams } from '@/kit/frames/useRouteParams';

import { parseSavedQuery, searchKeyOf, type SearchQuery } from '../query';
import { patch } from '../queryChanges';
import { useSearch } from '../useSearch';

const NO_PARAMS = {
  saved: undefined,
  q: undefined,
  cat: undefined,
  seller: undefined,
  filters: undefined,
  origin: undefined,
};
type RouteSearch = { [name in keyof typeof NO_PARAMS]?: string };

/**
 * Keeps the home page's search in the route, so that links can open a search and a reload keeps it. `onOpen`
 * is called when the route changes to another search.
 */
export function useRouteSearch(onOpen: () => void): ReturnType<typeof useSearch> {
  const navigation = useNavigation<{ setParams(params: RouteSearch): void }>();
  const route = useRouteParams('saved', 'q', 'cat', 'seller', 'filters', 'origin');
  const { saved, q, cat, seller, filters } = route;
  // The first render must already have the search. Otherwise the feed appears for a moment, and a press meant
  // for a result opens a listing of the feed.
  const search = useSearch({
    getLinkedQuery: (base) => routeQuery(route, base),
    byUser: route.origin === 'user',
  });
  /** The parameter `saved` of the current search. */
  const savedParam = useRef<string>(undefined);
  const hasRead = useRef(false);

  const readRoute = useEffectEvent(() => {
    if (saved && saved === savedParam.current) return;
    const isFirstSearch = !hasRead.current;
    hasRead.current = true;
    const newQuery = routeQuery(route, search.base);
    if (newQuery) {
      savedParam.current = saved;
      // `useSearch` has opened the first search already.
      if (!isFirstSearch) {
        search.open(newQuery, { byUser: route.origin === 'user' });
        onOpen();
      }
    }
    if (filters) search.openFilters();
  });
  useEffect(() => readRoute(), [saved, q, cat, seller, filters]);

  useEffect(() => {
    // Removes the parameter, so that the next link can open the filters again.
    if (filters) navigation.setParams({ filters: undefined });
  }, [filters, navigation]);

  const { query } = search;
  const lastQuery = useRef<SearchQuery | null>(null);
  const writeRoute = useEffectEvent(() => {
    if (lastQuery.current === query) return;
    lastQuery.current = query;
    // The trailing space marks a search written here, so that a link to the same search still differs.
    const text = query ? `${searchKeyOf(query)} ` : undefined;
    if (text && text === savedParam.current) return;
    savedParam.current = text;
    navigation.setParams({ ...NO_PARAMS, saved: text });
  });
  useEffect(() => writeRoute(), [query]);
  return search;
}

/** The search in the route's parameters, or null. */
function routeQuery({ saved, q, cat, seller }: RouteSearch, base: SearchQuery): SearchQuery | null {
  if (saved) return parseSavedQuery(saved);
  if (!q && !cat && !seller) return null;
  return patch(base, { q, cat, seller: Number(seller) || undefined });
}

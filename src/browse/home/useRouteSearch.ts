import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useRouteParams } from '@/kit/frames/useRouteParams';

import { parseSavedQuery, searchKeyOf, type SearchQuery } from '../query';
import { patch } from '../queryMoves';
import { useSearch } from '../useSearch';

const NOTHING = {
  saved: undefined,
  q: undefined,
  cat: undefined,
  seller: undefined,
  filters: undefined,
  origin: undefined,
};
type RouteSearch = { [name in keyof typeof NOTHING]?: string };

/**
 * The search of home, kept in the address: links and notifications open one, and a reload keeps it.
 * `onOpen` hears of each that is opened after the first.
 */
export function useRouteSearch(onOpen: () => void): ReturnType<typeof useSearch> {
  const navigation = useNavigation<{ setParams(params: RouteSearch): void }>();
  const route = useRouteParams('saved', 'q', 'cat', 'seller', 'filters', 'origin');
  const { saved, q, cat, seller, filters } = route;
  // There from the first moment: the feed would show for a blink, and take a press meant for a result.
  const search = useSearch({
    opened: (base) => routeQuery(route, base),
    byUser: route.origin === 'user',
  });
  const written = useRef<string>(undefined);
  const begun = useRef(false);

  const read = useEffectEvent(() => {
    if (saved && saved === written.current) return;
    const wanted = routeQuery(route, search.base);
    if (wanted) written.current = saved;
    if (wanted && begun.current) {
      search.open(wanted, route.origin === 'user');
      onOpen();
    }
    begun.current = true;
    if (filters) search.openFilters();
  });
  useEffect(() => read(), [saved, q, cat, seller, filters]);

  useEffect(() => {
    // Done as asked; the next link may ask again.
    if (filters) navigation.setParams({ filters: undefined });
  }, [filters, navigation]);

  const { query } = search;
  const before = useRef<SearchQuery | null>(null);
  const write = useEffectEvent(() => {
    if (before.current === query) return;
    before.current = query;
    // The blank tells it from a link, which may ask for the same search again.
    const text = query ? `${searchKeyOf(query)} ` : undefined;
    if (text && text === written.current) return;
    written.current = text;
    navigation.setParams({ ...NOTHING, saved: text });
  });
  useEffect(() => write(), [query]);
  return search;
}

/** The search that an address asks for, or null. */
function routeQuery({ saved, q, cat, seller }: RouteSearch, base: SearchQuery): SearchQuery | null {
  if (saved) return parseSavedQuery(saved);
  if (!q && !cat && !seller) return null;
  return patch(base, { q, cat, seller: Number(seller) || undefined });
}

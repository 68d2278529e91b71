import { useState } from 'react';
import { createStore } from 'zustand/vanilla';

import { categoryOf } from '@/catalog/categories';
import { useSession } from '@/core/SessionProvider';
import type { CatalogMeta } from '@/core/wire/catalog';
import { usePreferences } from '@/locale/preferences';

import { naturalSearch } from './freeText';
import { isSearchActive, searchKeyOf, type SearchQuery } from './query';
import { patch, withCategory, withPlace } from './queryMoves';
import { rememberSearch } from './recentSearches';

export interface SearchPick {
  q?: string;
  cat?: string;
}

interface SearchOptions {
  /** What a screen that always shows results begins with. Its category stays when all is cleared. */
  browse?: Pick<SearchQuery, 'q' | 'cat' | 'seller'>;
  /** Whether the first search is the user's own. */
  byUser?: boolean;
}

/**
 * The search of a screen: what is searched for, what the field says, and every way to change it.
 * Without `browse` there is no search until somebody asks for something.
 */
export function useSearch({ browse, byUser = false }: SearchOptions = {}) {
  const meta = useSession((session) => session.meta);
  const country = usePreferences((preferences) => preferences.market);
  const place = usePreferences((preferences) => preferences.browseLocation);
  const base = patch({ country }, place);

  // Made in the function: what is computed beside a hook is new at every render, and so would be
  // all that hangs on it.
  const [query, setQuery] = useState(() => (browse ? patch(base, browse) : null));
  const [text, setText] = useState(browse?.q ?? '');
  const [isUsers, setIsUsers] = useState(byUser);
  // A store of its own: opening the filters draws them, not the whole screen again.
  const [filtersOpen] = useState(() => createStore<boolean>(() => false));
  const setFiltersOpen = (open: boolean) => filtersOpen.setState(open, true);
  const openFilters = () => setFiltersOpen(true);
  /** Each new value asks the results to offer an alert. */
  const [alertSignal, setAlertSignal] = useState(0);
  const current = query ?? base;

  // Somebody who moves takes the search along, and it's no new search of theirs.
  const home = searchKeyOf(base);
  const [lastHome, setLastHome] = useState(home);
  if (lastHome !== home) {
    setLastHome(home);
    if (query) show(withPlace({ ...query, country }, place));
  }

  function show(next: SearchQuery | null): void {
    // Looking somewhere else is a search too; looking where one browses is the feed.
    const isSearch = next && (browse || isSearchActive(next) || searchKeyOf(next) !== home);
    const shown = isSearch ? patch(next, {}) : null;
    setQuery(shown);
    setText(shown?.q ?? '');
    if (!shown) setAlertSignal(0);
  }

  /** A search of the user's own: from a chip, a filter, a suggestion. */
  function apply(next: SearchQuery): void {
    setIsUsers(true);
    show(next);
  }

  /** Typed words: remembered, and read for a price, a place and a category. */
  function submit(typed: string): void {
    rememberSearch(typed);
    apply(withTyped(current, typed, meta, Boolean(browse && current.cat)));
  }

  return {
    /** The market and the place, without anything searched for. */
    base,
    /** A new object after each change, so an effect on it hears them all. */
    query,
    text,
    setText,
    apply,
    /** Opens a search that a link or a notification carries. */
    open(next: SearchQuery, own: boolean): void {
      setIsUsers(own);
      setQuery(patch(next, {}));
      setText(next.q ?? '');
    },
    submit,
    /** A suggestion or an earlier search: without a category, its words are as good as typed. */
    pick({ q = '', cat }: SearchPick): void {
      if (!cat) return submit(q);
      rememberSearch(q);
      apply(patch(cat === current.cat ? current : withCategory(current, cat), { q }));
    },
    /** No search any more. */
    clear: () => show(null),
    /** For `SearchResults`, beside the search itself. */
    results: {
      onChange: apply,
      onOpenFilters: openFilters,
      /** The words stay, and the category of a screen that browses one. */
      onClearAll: () => apply(patch(base, { q: query?.q, cat: browse?.cat })),
      byUser: isUsers,
      alertSignal,
    },
    filters: {
      open: filtersOpen,
      value: patch(current, { q: query ? query.q : text.trim() }),
      onClose: () => setFiltersOpen(false),
      onApply(next: SearchQuery): void {
        setFiltersOpen(false);
        apply(next);
      },
      onAlert(next: SearchQuery): void {
        setFiltersOpen(false);
        apply(next);
        setAlertSignal(Date.now());
      },
    },
    openFilters,
  };
}

/**
 * The search with typed words in place of its old ones. With `staysInCategory` only the names of
 * its own category are understood: other words are there to be found.
 */
export function withTyped(
  query: SearchQuery,
  typed: string,
  { cats, govs }: CatalogMeta,
  staysInCategory = false,
): SearchQuery {
  const own = categoryOf(query.cat)?.slug;
  const { q, max, cat, city, gov } = naturalSearch(typed, {
    cats: staysInCategory ? cats.filter(({ slug }) => slug === own) : cats,
    // The catalogue's places are Egypt's.
    govs: query.country === 'EG' ? govs : [],
  });
  let next = patch(query, { q, ...(max && { max }) });
  if (cat && cat !== query.cat && !staysInCategory) next = withCategory(next, cat);
  const within = govs.find(({ id, cities }) => id === gov || cities.some(({ id }) => id === city));
  if (within) {
    const { lat, lng } = within.cities.find(({ id }) => id === city) ?? {};
    next = withPlace(next, { gov: within.id, city, lat, lng, src: 'city' });
  }
  // Nothing but a place, or small words: they are still what somebody searches for.
  return isSearchActive(next) ? next : patch(next, { q: typed.trim() });
}

import { useLayoutEffect, useRef, useState } from 'react';
import { createStore } from 'zustand/vanilla';

import { useSession } from '@/core/SessionProvider';
import { usePreferences } from '@/locale/preferences';

import { isSearchActive, searchKeyOf, type SearchQuery } from './query';
import { patch, withCategory, withPlace } from './queryChanges';
import { rememberSearch } from './recentSearches';
import { stillHas, withTypedText, type FoundFilters } from './typedSearch';

export interface SearchPick {
  q?: string;
  cat?: string;
}

interface Words {
  /** The text as it was typed. */
  typedText: string;
  foundFilters: FoundFilters;
}

/** A search, and the text that made it. */
interface SearchWithText extends Words {
  query: SearchQuery;
}

interface SearchOptions {
  /** The first search of a screen that always shows results. Clearing keeps its category. */
  browsedQuery?: Pick<SearchQuery, 'q' | 'cat' | 'seller'>;
  /** Returns the search of the link that opened the screen, if any. `base` is the user's location. */
  getLinkedQuery?: (base: SearchQuery) => SearchQuery | null;
  /** True if the user made the first search themselves. */
  byUser?: boolean;
}

/**
 * The search of a screen: the query, the text in its field, and the functions that change them. Without
 * `browsedQuery` there is no search until the user makes one.
 */
export function useSearch({ browsedQuery, getLinkedQuery, byUser = false }: SearchOptions = {}) {
  const meta = useSession((session) => session.meta);
  // A ref, because new categories from the server needn't render the screen.
  const newestMeta = useRef(meta);
  useLayoutEffect(() => {
    newestMeta.current = meta;
  }, [meta]);
  const country = usePreferences((preferences) => preferences.market);
  const place = usePreferences((preferences) => preferences.browseLocation);
  const base = patch({ country }, place);

  // `first` is computed inside `useState`: the React compiler doesn't memoise values between hooks, so `first`
  // and all that depends on it would be new in each render.
  const [query, setQuery] = useState(() => {
    const first = browsedQuery ? { ...base, ...browsedQuery } : getLinkedQuery?.(base);
    // `patch` sorts the keys: an unchanged saved search is then recognised as the same.
    return first ? patch(first, {}) : null;
  });
  const [text, setText] = useState(query?.q ?? '');
  const [words, setWords] = useState<Words>({ typedText: text, foundFilters: {} });
  const [isByUser, setIsByUser] = useState(byUser);
  // In a store, so that opening the filters doesn't render the whole screen.
  const [openState] = useState(() => createStore<boolean>(() => false));
  const setFiltersOpen = (open: boolean) => openState.setState(open, true);
  const openFilters = () => setFiltersOpen(true);
  /** Each new value makes the results open the form that creates a search alert. */
  const [alertSignal, setAlertSignal] = useState(0);
  const currentQuery = query ?? base;
  const currentSearch: SearchWithText = { ...words, query: currentQuery };

  const baseKey = searchKeyOf(base);
  const [lastBaseKey, setLastBaseKey] = useState(baseKey);

  function showWords(next: Words): void {
    setWords(next);
    setText(next.typedText);
  }

  function endSearch(): void {
    setQuery(null);
    showWords({ typedText: '', foundFilters: {} });
    setAlertSignal(0);
  }

  function show(next: SearchQuery, newWords?: Words): void {
    // A location is a search, too, unless it is the user's own: then the feed shows.
    const isSearch = browsedQuery || isSearchActive(next) || searchKeyOf(next) !== baseKey;
    if (!isSearch) return endSearch();
    const newQuery = patch(next, {});
    setQuery(newQuery);
    showWords(newWords ?? wordsOf(newQuery, currentSearch));
  }

  /** Applies a search that the user made with a chip, a filter or a suggestion. */
  function apply(next: SearchQuery, newWords?: Words): void {
    setIsByUser(true);
    show(next, newWords);
  }

  /** Applies filters, unless they are unchanged: then the results keep their scroll position. */
  function refine(next: SearchQuery, newWords?: Words): void {
    if (searchKeyOf(next) !== searchKeyOf(currentQuery)) apply(next, newWords);
  }

  /** Returns the search for a typed text. Filters found in it replace those found in the previous text. */
  function readText(typedText: string): SearchWithText {
    const oldFilters = words.foundFilters;
    const staysInCategory = Boolean(
      browsedQuery && currentQuery.cat && currentQuery.cat !== oldFilters.cat,
    );
    const context = { oldFilters, home: place, staysInCategory };
    return {
      ...withTypedText(currentQuery, typedText, newestMeta.current, context),
      typedText: typedText.trim(),
    };
  }

  /** The search for the text in the field, even if it hasn't been submitted. */
  const searchInField = () =>
    text.trim() === words.typedText.trim() ? currentSearch : readText(text);

  function submit(typedText: string): void {
    rememberSearch(typedText);
    const { query: next, ...newWords } = readText(typedText);
    apply(next, newWords);
  }

  // A new market or location changes the search, too, but it doesn't count as a search by the user.
  if (lastBaseKey !== baseKey) {
    setLastBaseKey(baseKey);
    if (query) show(withPlace({ ...query, country }, place));
  }

  /** The search after "clear all": the text stays, and the category if the screen browses one. */
  const cleared = patch(base, { q: query?.q, cat: browsedQuery?.cat });
  const canClear = searchKeyOf(cleared) !== searchKeyOf(currentQuery);

  // Arrow functions, because the React compiler memoises them: typing doesn't render the results again.
  return {
    /** The user's market and location, without a search. */
    base,
    /** A new object after each change, so that effects run. */
    query,
    text,
    setText,
    /** Puts the text of the search back into the field. */
    resetText: () => setText(words.typedText),
    apply,
    /** Replaces the whole search with one from a link or from the feed. */
    open: (next: SearchQuery, { byUser }: { byUser: boolean }): void => {
      setIsByUser(byUser);
      setQuery(patch(next, {}));
      showWords({ typedText: next.q ?? '', foundFilters: {} });
    },
    submit,
    /** Searches for a suggestion. Without a category its text is read like a typed one. */
    pick: ({ q = '', cat }: SearchPick): void => {
      if (!cat) return submit(q);
      rememberSearch(q);
      const withoutText = readText('').query;
      apply(patch(cat === withoutText.cat ? withoutText : withCategory(withoutText, cat), { q }));
    },
    clear: endSearch,
    /** Props of `SearchResults`. */
    results: {
      onChange: refine,
      onOpenFilters: openFilters,
      onClearAll: canClear ? () => apply(cleared) : undefined,
      byUser: isByUser,
      alertSignal,
    },
    filters: {
      openState,
      value: () => searchInField().query,
      onClose: () => setFiltersOpen(false),
      onApply(next: SearchQuery): void {
        setFiltersOpen(false);
        refine(next, wordsOf(next, searchInField()));
      },
      onAlert(next: SearchQuery): void {
        setFiltersOpen(false);
        apply(next, wordsOf(next, searchInField()));
        setAlertSignal(Date.now());
      },
    },
    openFilters,
  };
}

/** The text for the field: as typed while it still matches the search, otherwise the query's own text. */
function wordsOf(next: SearchQuery, { query, typedText, foundFilters }: SearchWithText): Words {
  const stillMatches = (next.q ?? '') === (query.q ?? '') && stillHas(next, foundFilters);
  return { typedText: stillMatches ? typedText : (next.q ?? ''), foundFilters };
}

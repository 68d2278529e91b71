import { useLayoutEffect, useRef, useState } from 'react';
import { createStore } from 'zustand/vanilla';

import { useSession } from '@/core/SessionProvider';
import { usePreferences } from '@/locale/preferences';

import { isSearchActive, searchKeyOf, type SearchQuery } from './query';
import { patch, withCategory, withPlace } from './queryMoves';
import { rememberSearch } from './recentSearches';
import { stillSays, withTyped, type ReadOut } from './typedSearch';

export interface SearchPick {
  q?: string;
  cat?: string;
}

interface Words {
  /** In the letters of whoever typed them. */
  typed: string;
  readOut: ReadOut;
}

/** A search, and the words that made it. */
interface Asked extends Words {
  query: SearchQuery;
}

interface SearchOptions {
  /** What a screen that always shows results begins with. Its category stays when all is cleared. */
  browse?: Pick<SearchQuery, 'q' | 'cat' | 'seller'>;
  /** The search that a link opens the screen with, if it does; `base` as below. */
  opened?: (base: SearchQuery) => SearchQuery | null;
  /** Whether the first search is the user's own. */
  byUser?: boolean;
}

/**
 * The search of a screen: what is searched for, what the field says, and every way to change it.
 * Without `browse` there is no search until somebody asks for something.
 */
export function useSearch({ browse, opened, byUser = false }: SearchOptions = {}) {
  const meta = useSession((session) => session.meta);
  // Looked at when somebody searches: a new catalogue makes no new search, and draws nothing anew.
  const catalogue = useRef(meta);
  useLayoutEffect(() => {
    catalogue.current = meta;
  }, [meta]);
  const country = usePreferences((preferences) => preferences.market);
  const place = usePreferences((preferences) => preferences.browseLocation);
  const base = patch({ country }, place);

  // Made in the function: what is computed beside a hook is new at every render, and so would be
  // all that hangs on it.
  const [query, setQuery] = useState(() => {
    const first = browse ? { ...base, ...browse } : opened?.(base);
    // In the order of all others: a saved search is known again when nothing was changed in it.
    return first ? patch(first, {}) : null;
  });
  const [text, setText] = useState(query?.q ?? '');
  const [words, setWords] = useState<Words>({ typed: text, readOut: {} });
  const [isUsers, setIsUsers] = useState(byUser);
  // A store of its own: opening the filters draws them, not the whole screen again.
  const [filtersOpen] = useState(() => createStore<boolean>(() => false));
  const setFiltersOpen = (open: boolean) => filtersOpen.setState(open, true);
  const openFilters = () => setFiltersOpen(true);
  /** Each new value asks the results to offer an alert. */
  const [alertSignal, setAlertSignal] = useState(0);
  const current = query ?? base;
  const asked: Asked = { ...words, query: current };

  const home = searchKeyOf(base);
  const [lastHome, setLastHome] = useState(home);

  function say(next: Words): void {
    setWords(next);
    setText(next.typed);
  }

  function show(next: SearchQuery | null, said?: Words): void {
    // Looking somewhere else is a search too; looking where one browses is the feed.
    const isSearch = next && (browse || isSearchActive(next) || searchKeyOf(next) !== home);
    const shown = isSearch ? patch(next, {}) : null;
    setQuery(shown);
    say(shown ? (said ?? wordsOf(shown, asked)) : { typed: '', readOut: {} });
    if (!shown) setAlertSignal(0);
  }

  /** A search of the user's own: from a chip, a filter, a suggestion. */
  function apply(next: SearchQuery, said?: Words): void {
    setIsUsers(true);
    show(next, said);
  }

  /** Filters that were left as they are make no new search: the list stays where it was read. */
  function refine(next: SearchQuery, said?: Words): void {
    if (searchKeyOf(next) !== searchKeyOf(current)) apply(next, said);
  }

  /** Typed words are read for a price, a place and a category, in place of the words before. */
  function read(typed: string): Asked {
    const before = words.readOut;
    const staysInCategory = Boolean(browse && current.cat && current.cat !== before.cat);
    const around = { before, home: place, staysInCategory };
    return { ...withTyped(current, typed, catalogue.current, around), typed: typed.trim() };
  }

  /** What the field says is searched for, also where nobody has asked for it yet. */
  const inField = () => (text.trim() === words.typed.trim() ? asked : read(text));

  function submit(typed: string): void {
    rememberSearch(typed);
    const { query: next, ...said } = read(typed);
    apply(next, said);
  }

  // Somebody who moves takes the search along, and it's no new search of theirs.
  if (lastHome !== home) {
    setLastHome(home);
    if (query) show(withPlace({ ...query, country }, place));
  }

  /** The words stay, and the category of a screen that browses one. */
  const cleared = patch(base, { q: query?.q, cat: browse?.cat });
  const canClear = searchKeyOf(cleared) !== searchKeyOf(current);

  // Arrows, no methods: those stay the same while somebody types, and so do the results under the field.
  return {
    /** The market and the place, without anything searched for. */
    base,
    /** A new object after each change, so an effect on it hears them all. */
    query,
    text,
    setText,
    /** Puts the words of the search back into the field. */
    resetText: () => setText(words.typed),
    apply,
    /** Opens a search as a whole: one that a link carries, or that the feed offers. */
    open: (next: SearchQuery, own: boolean): void => {
      setIsUsers(own);
      setQuery(patch(next, {}));
      say({ typed: next.q ?? '', readOut: {} });
    },
    submit,
    /** A suggestion: without a category, its words are as good as typed. */
    pick: ({ q = '', cat }: SearchPick): void => {
      if (!cat) return submit(q);
      rememberSearch(q);
      const rest = read('').query;
      apply(patch(cat === rest.cat ? rest : withCategory(rest, cat), { q }));
    },
    /** No search any more. */
    clear: () => show(null),
    /** For `SearchResults`, beside the search itself. */
    results: {
      onChange: refine,
      onOpenFilters: openFilters,
      onClearAll: canClear ? () => apply(cleared) : undefined,
      byUser: isUsers,
      alertSignal,
    },
    filters: {
      open: filtersOpen,
      value: () => inField().query,
      onClose: () => setFiltersOpen(false),
      onApply(next: SearchQuery): void {
        setFiltersOpen(false);
        refine(next, wordsOf(next, inField()));
      },
      onAlert(next: SearchQuery): void {
        setFiltersOpen(false);
        apply(next, wordsOf(next, inField()));
        setAlertSignal(Date.now());
      },
    },
    openFilters,
  };
}

/** They stand in the field as long as the search still is what they made of it. */
function wordsOf(next: SearchQuery, { query, typed, readOut }: Asked): Words {
  const stand = (next.q ?? '') === (query.q ?? '') && stillSays(next, readOut);
  return { typed: stand ? typed : (next.q ?? ''), readOut };
}

/*
 * Shows the results of one search: filter chips on top, a paged list with its header and footer,
 * and the form that saves the search. The query belongs to the parent: it comes in as `value`, and
 * changes leave through `onChange`. `useResults` loads the pages, and its `firstPage` can lag
 * behind the query, so whatever depends on the total first checks which search it belongs to. From
 * that total and the saved state follow the alert notice and the block under the list. One
 * `saveMode` opens the form, whether a button or a new `alertSignal` asked for it.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { ListingCard } from '@/classifieds/ListingCard';
import { useSession } from '@/core/SessionProvider';
import type { ListRef } from '@/kit/content/List/types';
import { cycleKey } from '@/kit/data/cycles';
import { PagedList } from '@/kit/data/PagedList';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, listingLayout } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { useColumns } from '@/kit/look/useColumns';
import { counted } from '@/locale/counted';
import { usePreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { SearchChips } from '../filters/SearchChips';
import { SubcategoryRow } from '../filters/SubcategoryRow';
import { catName } from '../names';
import { isSearchActive, searchKeyOf, type SearchQuery } from '../query';
import { patch } from '../queryChanges';
import { AvailabilityPrompt, WATCHED_TEXT } from '../saved/AvailabilityPrompt';
import { useDeletionCount } from '../saved/deletions';
import { SaveSearchButton } from '../saved/SaveSearchButton';
import { SaveSearchSheet } from '../saved/SaveSearchSheet';
import { SearchInsight } from '../search/SearchInsight';
import { endOf } from './model';
import { NearbyMore } from './NearbyMore';
import { useAlertNotice, useResults } from './useResults';
import { ZeroRecovery } from './ZeroRecovery';

export interface SearchResultsProps {
  /**
   * A new object with an unchanged key counts as a repeated search and reloads the list, so keep
   * passing the same object while nothing was submitted.
   */
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
  onOpenFilters: () => void;
  /** Undefined if there is nothing to clear. */
  onClearAll?: () => void;
  /** True if the user made the search themselves: the server may then send alerts for it. */
  byUser: boolean;
  /** Each new value except 0 opens the form for an alert. */
  alertSignal?: number;
  onScrolled?: (offset: number) => void;
}

/** The results of a search, and suggestions if there are few. */
export function SearchResults({
  value,
  onChange,
  onOpenFilters,
  onClearAll,
  byUser,
  alertSignal = 0,
  onScrolled,
}: SearchResultsProps) {
  const key = searchKeyOf(value);
  const columns = useColumns();
  const { list, firstPage, widen, trace } = useResults(value, key);
  const isEmpty = list.items.length === 0;
  // After a failed search, `firstPage` still has the reply to the previous search.
  const reply = list.error && isEmpty ? undefined : firstPage?.reply;
  // The running total, which falls as listings are removed, not the number in the reply: 5 found
  // and 2 removed since gives 3. Undefined before the first reply and after a failed search with
  // no items.
  const total = reply && firstPage?.total;
  // Until this search's first page has loaded, `firstPage` belongs to the previous search.
  const isCurrent = firstPage?.key === key;
  // Keeps the previous search's number away from `endOf`: an old total of 2 would offer an alert
  // for a search that has not been counted yet. Undefined counts there as 0, which gives neither
  // 'alert' nor 'nearby'.
  const currentTotal = isCurrent ? total : undefined;
  const listRef = useRef<ListRef>(null);
  // A new search begins at the top of its results.
  const scrollToTop = () => listRef.current?.scrollToOffset({ offset: 0, animated: false });
  // Depends on the key of the loaded page, not on `key`, so it runs when the new first page
  // arrives and not already when the query changes. A layout effect runs before painting, so the
  // new results don't flash at the old offset.
  useLayoutEffect(scrollToTop, [firstPage?.key]);
  // The key is unchanged in this case, so the layout effect above does not run: scrolling and
  // reloading must both be done here.
  useRepeatedSearch(value, key, () => {
    scrollToTop();
    void list.refresh();
  });
  // An undefined total keeps the search from being reported, as for one the user did not make or
  // whose first page is not here yet. `reply.total` is used since the number is part of what is
  // looked up: with the running total, each removed listing would make it a new lookup.
  const notice = useAlertNotice(value, byUser && isCurrent ? reply?.total : undefined);

  // The `currentKey` of the last search saved on this page. Saving another one replaces it.
  const [savedKey, setSavedKey] = useState('');
  const [saveMode, setSaveMode] = useSaveForm(alertSignal);

  const isSearch = isSearchActive(value);
  // The deletion count is included so that a deletion ends the saved state: a search saved as "k
  // 0" no longer matches once its key is "k 1".
  const currentKey = `${key} ${useDeletionCount(value)}`;
  const isSaved = savedKey === currentKey;
  // Saved here, or already watched according to the server. The notice is recognised by its text,
  // so `watch` must return this same constant.
  const isWatched = isSaved || notice === WATCHED_TEXT;
  // For an active search with 2 results of 2 this is 'alert'. Once the search is watched, the same
  // numbers give 'nearby'.
  const end = endOf({
    query: value,
    shownCount: list.items.length,
    total: currentTotal,
    hasMore: list.hasMore,
    watched: isWatched,
  });
  // Needs no sign-in check of its own: `AvailabilityPrompt` passes it through `signInFirst`.
  const askForAlert = () => setSaveMode('available');

  // A wider search goes through `widen` before `onChange`, so that its token is already stored
  // under the new key when the list loads. The notice is left out for a watched search without
  // results, because the prompt in `empty` then carries that message. The list is dimmed during a
  // refresh unless the user pulled it.
  return (
    <Box style={styles.page}>
      <Box style={[ui.column, styles.chips]}>
        <SearchChips
          value={value}
          onChange={onChange}
          onOpenFilters={onOpenFilters}
          onClearAll={onClearAll}
        />
        <SubcategoryRow value={value} onChange={onChange} />
      </Box>
      {list.refreshing ? (
        <Box accessibilityLabel={translate('جارٍ تحديث النتائج')} style={styles.updating} />
      ) : null}
      <PagedList
        ref={listRef}
        of={list}
        columns={columns}
        extraData={trace}
        // With equal keys, the list would keep a row of the previous search in place, not start at the top.
        keyExtractor={(item) => `${firstPage?.key} ${cycleKey(item)}`}
        renderItem={({ item }) => (
          <Box style={styles.cell}>
            <ListingCard compact item={item} searchTrace={trace} from={value} />
          </Box>
        )}
        style={{ opacity: list.refreshing && !list.pulled ? 0.5 : 1 }}
        contentContainerStyle={styles.list}
        onScroll={({ nativeEvent }) => onScrolled?.(nativeEvent.contentOffset.y)}
        ListHeaderComponent={
          list.loading ? null : (
            <Box style={styles.header}>
              <SearchInsight data={reply ?? null} onSearch={(q) => onChange(patch(value, { q }))} />
              <Box style={styles.count}>
                <Total of={total} />
                {isSearch ? (
                  <SaveSearchButton saved={isSaved} onPress={() => setSaveMode('save')} />
                ) : null}
              </Box>
              {notice && !(isWatched && isEmpty) ? (
                <Text size={13} color={colors.ink2}>
                  {notice}
                </Text>
              ) : null}
            </Box>
          )
        }
        empty={
          <Box style={styles.empty}>
            <EmptyTitle words={value.q?.trim()} />
            <ZeroRecovery value={value} onChange={(wider) => onChange(widen(wider))} />
            {isSearch ? (
              <AvailabilityPrompt
                total={0}
                onAlert={isWatched ? undefined : askForAlert}
                onClear={onClearAll}
              />
            ) : null}
          </Box>
        }
        footer={
          <Box style={styles.footer}>
            {end === 'alert' ? (
              <AvailabilityPrompt total={total ?? 0} onAlert={askForAlert} />
            ) : null}
            {end === 'last' ? (
              <Text color={colors.ink3} style={styles.centred}>
                وصلت لآخر النتائج
              </Text>
            ) : null}
            {end === 'nearby' ? (
              <NearbyMore value={value} shown={list.items.map(({ id }) => id)} />
            ) : null}
          </Box>
        }
      />
      <SaveForm
        query={value}
        mode={saveMode}
        onClose={() => setSaveMode(null)}
        onSaved={() => setSavedKey(currentKey)}
      />
    </Box>
  );
}

/** Calls `onRepeat` when the user submits the same search again: `value` is then a new object with the same key. */
function useRepeatedSearch(value: SearchQuery, key: string, onRepeat: () => void): void {
  // Starts with the first value, so mounting does not count as a repeat.
  const last = useRef({ value, key });
  // An effect event sees the latest `key` and `onRepeat` without being run by them. `onRepeat` is
  // a new function at each render, so as a dependency it would run the check each time.
  const check = useEffectEvent(() => {
    const isRepeated = last.current.value !== value && last.current.key === key;
    // Stored for every new value, repeated or not, and before the callback, so that the next check
    // compares with the value just before it.
    last.current = { value, key };
    if (isRepeated) onRepeat();
  });
  useEffect(() => check(), [value]);
}

type SaveMode = 'save' | 'available' | null;

/** The state of the form that saves the search; null while it is closed. A new `alertSignal` opens it. */
function useSaveForm(alertSignal: number) {
  const signedIn = useSession((session) => session.user !== null);
  const [mode, setMode] = useState<SaveMode>(null);
  // Starts at 0 rather than at `alertSignal`, so a signal that is already set on mount opens the
  // form too.
  const [lastSignal, setLastSignal] = useState(0);
  // State is set during rendering, which React allows only under a condition that becomes false:
  // without `setLastSignal` this would loop. A signal of 0 is stored but opens nothing, so 1, 0, 1
  // opens the form twice. A guest's signal is used up as well, and signing in later does not open
  // the form.
  if (alertSignal !== lastSignal) {
    setLastSignal(alertSignal);
    // Guests press a button among the results instead, which leads to sign-in.
    if (alertSignal && signedIn) setMode('available');
  }
  return [mode, setMode] as const;
}

function SaveForm({
  query,
  mode,
  onClose,
  onSaved,
}: {
  query: SearchQuery;
  mode: SaveMode;
  onClose: () => void;
  onSaved: () => void;
}) {
  const meta = useSession((session) => session.meta);
  const market = usePreferences((preferences) => preferences.market);
  // Blank parts drop out: the words " sofa " in a category named "Home" give "sofa · Home", and
  // without words just "Home".
  const title = [query.q?.trim(), translate(catName(meta, query.cat))].filter(Boolean).join(' · ');
  // The sheet stays mounted while `mode` is null, so that it can slide away. The saved query names
  // a country even where the search relied on the market preference.
  return (
    <SaveSearchSheet
      visible={mode !== null}
      available={mode === 'available'}
      defaultTitle={title || translate('كل الإعلانات')}
      query={{ ...query, country: query.country ?? market }}
      onClose={onClose}
      onSaved={onSaved}
    />
  );
}

/**
 * Tests for undefined, not for a falsy value, since 0 is a real result to be announced. Without a
 * number the empty text still fills the row and keeps the save button at its end.
 */
const Total = ({ of }: { of: number | undefined }) => (
  <Text userContent accessibilityLiveRegion="polite" weight="bold" size={16} style={styles.grow}>
    {of === undefined ? '' : counted(of, 'نتيجة')}
  </Text>
);

const EmptyTitle = ({ words }: { words: string | undefined }) => (
  <Text userContent accessibilityRole="header" weight="bold" size={18} style={styles.centred}>
    {words
      ? say(`لا نتائج لـ«${words}» بهذه الفلاتر`, `No results for “${words}” with these filters`)
      : say('لا نتائج بهذه الفلاتر', 'No results with these filters')}
  </Text>
);

/**
 * If `edge` were 16 and `columnGap` 8, the list would pad 12 and each cell 4 per side: 16 to the
 * edge, and 4 + 4 between two cards.
 */
const { edge, columnGap, rowGap } = listingLayout;
/** The list's padding. The cells add the rest of the cards' distance from the edge. */
const LIST_PADDING = edge - columnGap / 2;

/**
 * The header lies inside the list's padding, so it subtracts `LIST_PADDING` to start 16 from the
 * edge. The minimum height of `count` keeps the row from shrinking when it has no save button.
 */
const styles = {
  page: { flex: 1, backgroundColor: colors.bg },
  chips: { borderBottomWidth: 1, borderBottomColor: bgTone('#EDF0F4') },
  updating: { height: 3, backgroundColor: colors.accent },
  list: { paddingHorizontal: LIST_PADDING, paddingBottom: 32 },
  cell: { flexGrow: 1, paddingHorizontal: columnGap / 2, paddingBottom: rowGap },
  header: { gap: 4, paddingHorizontal: 16 - LIST_PADDING, paddingVertical: 6 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  grow: { flex: 1 },
  empty: { padding: 24, gap: 20 },
  centred: { textAlign: 'center' },
  footer: { paddingHorizontal: 8, paddingVertical: 12 },
} as const;

import { useState } from 'react';
import { useStore, type StoreApi } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { useLookup } from '@/kit/data/useLookup';
import { Sheet } from '@/kit/frames/Sheet';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';

import { FeedApi } from '../feed';
import { isSearchActive, searchKeyOf, type SearchQuery } from '../query';
import { withoutFilters } from '../queryChanges';
import { FilterForm } from './FilterForm';
import { filterProblem } from './model';

interface FilterSheetProps {
  visible: boolean;
  /** Returns the current search. Called when the sheet opens. */
  value: () => SearchQuery;
  onClose: () => void;
  onApply: (next: SearchQuery) => void;
  /** Called instead of `onApply` if the search finds nothing, to offer an alert. */
  onAlert?: (next: SearchQuery) => void;
}

interface SearchFiltersProps extends Omit<FilterSheetProps, 'visible'> {
  openState: StoreApi<boolean>;
}

/** The filter sheet of a screen. It reads `openState` itself, so that the screen doesn't render again. */
export function SearchFilters({ openState, ...sheet }: SearchFiltersProps) {
  return <FilterSheet {...sheet} visible={useStore(openState)} />;
}

/** All filters of a search, and a button with the number of results. */
export function FilterSheet({
  visible,
  value: getQuery,
  onClose,
  onApply,
  onAlert,
}: FilterSheetProps) {
  const draft = useDraft(visible, getQuery);
  return (
    <Sheet
      tall
      visible={visible}
      title="الفلاتر"
      onClose={onClose}
      footer={
        <Box style={styles.footer}>
          <Tap onPress={() => draft.setState(withoutFilters, true)} style={styles.clear}>
            <Text weight="bold" size={16} color={colors.navy}>
              مسح الكل
            </Text>
          </Tap>
          <Box style={styles.results}>
            <ResultsButton draft={draft} onApply={onApply} onAlert={onAlert ?? onApply} />
          </Box>
        </Box>
      }
    >
      <FilterForm draft={draft} />
    </Sheet>
  );
}

/**
 * The filters set so far. Each time that the sheet opens, they begin with the current search. They are in a
 * store, so that a change doesn't render the whole sheet again.
 */
function useDraft(visible: boolean, getQuery: () => SearchQuery): StoreApi<SearchQuery> {
  const [draft, setDraft] = useState(() => createStore(getQuery));
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setDraft(createStore(getQuery));
  }
  return draft;
}

/** The number of listings that a search would find; null while it isn't known. */
export const useLiveCount = (query: SearchQuery): number | null =>
  useLookup(filterProblem(query) ? null : searchKeyOf(query), () => FeedApi.count(query), {
    delayMs: COUNT_DELAY,
  });

/** Milliseconds to wait, so that a typed price or several quick taps send one request. */
const COUNT_DELAY = 300;

function ResultsButton({
  draft,
  onApply,
  onAlert,
}: { draft: StoreApi<SearchQuery> } & Required<Pick<FilterSheetProps, 'onApply' | 'onAlert'>>) {
  const query = useStore(draft);
  const count = useLiveCount(query);
  const isEmpty = count === 0 && isSearchActive(query);

  function submit(): void {
    const problem = filterProblem(query);
    if (problem) notifyError(new Error(problem));
    else if (isEmpty) onAlert(query);
    else onApply(query);
  }

  return <Button title={isEmpty ? alertText() : resultsText(count)} onPress={submit} />;
}

const alertText = () => say('لا نتائج — نبّهني عند التوفر', 'No results — alert me when available');

const resultsText = (count: number | null) =>
  count === null
    ? say('عرض النتائج', 'Show results')
    : say(`عرض ${countedAfterPreposition(count, 'نتيجة')}`, `Show ${counted(count, 'نتيجة')}`);

const styles = {
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  clear: { paddingHorizontal: 8 },
  results: { flex: 1 },
} as const;

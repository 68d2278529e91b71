import type { RefObject } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';

import { useSession } from '@/core/SessionProvider';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { catName } from '../names';
import { activeFilterCount } from '../query';
import { SearchResults } from '../results/SearchResults';
import { HomeSearchBar } from '../search/HomeSearchBar';
import type { SearchPick, useSearch } from '../useSearch';
import { SearchOverlay } from './SearchOverlay';

interface SearchLayerProps {
  search: ReturnType<typeof useSearch>;
  /** True while the user types a search: suggestions then cover the results. */
  typing: boolean;
  field: RefObject<TextInput | null>;
  /** Called when the field gets the focus. */
  onFocus: () => void;
  focusField: () => void;
  onSubmit: (text: string) => void;
  onPick: (suggestion: SearchPick) => void;
  /** Ends the search, so that the feed shows again. */
  onEnd: () => void;
  onBack: () => void;
  onBarHeight: (height: number) => void;
  onScrolled: (offset: number) => void;
}

/**
 * The search field, the results, and suggestions while the user types. Without a search all of it is hidden, but
 * mounted: a tap on the feed's search row opens the keyboard at once.
 */
export function SearchLayer({
  search,
  typing,
  field,
  onFocus,
  focusField,
  onSubmit,
  onPick,
  onEnd,
  onBack,
  onBarHeight,
  onScrolled,
}: SearchLayerProps) {
  const meta = useSession((session) => session.meta);
  const { query, text } = search;
  const hidden = !typing && !query;

  /** Empties the field first, and ends the search if the field is empty already. */
  function clear(): void {
    if (!text) return onEnd();
    search.setText('');
    focusField();
  }

  return (
    <Box aria-hidden={hidden} style={[styles.layer, hidden && styles.hidden]}>
      <Box
        style={[ui.column, styles.bar]}
        onLayout={({ nativeEvent }) => onBarHeight(nativeEvent.layout.height)}
      >
        <HomeSearchBar
          value={text}
          onChange={search.setText}
          inputRef={field}
          autoFocus={typing}
          onSubmit={onSubmit}
          onFocus={onFocus}
          category={catName(meta, query?.cat)}
          onBack={hidden ? undefined : onBack}
          onClear={text || query ? clear : undefined}
          filterCount={query ? activeFilterCount(query) : 0}
          onFilter={() => {
            Keyboard.dismiss();
            search.openFilters();
          }}
        />
      </Box>
      <Box style={styles.fill}>
        {query ? (
          <Box aria-hidden={typing} style={styles.fill}>
            <SearchResults {...search.results} value={query} onScrolled={onScrolled} />
          </Box>
        ) : null}
        {typing ? (
          <Box style={styles.layer}>
            <SearchOverlay text={text} onSubmit={onSubmit} onPick={onPick} />
          </Box>
        ) : null}
      </Box>
    </Box>
  );
}

const styles = {
  fill: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.bg },
  bar: { paddingHorizontal: 16, paddingTop: 4 },
  hidden: { opacity: 0, pointerEvents: 'none' },
} as const;

/*
 * Joins the search state of a browsed category or seller to a header with a search field, the
 * result list and the filter sheet. The route's params feed `useSearch`, whose text, query,
 * results and filters are handed to the parts of the page, so these share one state. The list
 * reports its scrolling to the same slide object that moves the header. Both the arrow in the
 * header and the system's back button call `onBack`.
 */
import { useFocusEffect } from 'expo-router';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { useCallback, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSession } from '@/core/SessionProvider';
import { IconButton } from '@/kit/controls/IconButton';
import { DataBanner } from '@/kit/data/DataBanner';
import { Box } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { ui } from '@/kit/look/ui';
import { onBack as onSystemBack } from '@/platform/backButton';
import { layoutDirection } from '@/platform/direction';

import { SearchFilters } from '../filters/FilterSheet';
import { newHeaderSlide } from '../headerSlide';
import { catName } from '../names';
import { PageWithSlidingHeader } from '../PageWithSlidingHeader';
import { activeFilterCount } from '../query';
import { HomeSearchBar } from '../search/HomeSearchBar';
import { useSearch } from '../useSearch';
import { SearchResults } from './SearchResults';

interface BrowseResultsProps {
  /**
   * Route params arrive as text, so `seller` has to be converted before it can go into a query.
   */
  params: { q?: string; cat?: string; seller?: string; origin?: string };
  onBack: () => void;
  backLabel?: string;
}

/** The listings of a category, with a search field. */
export function BrowseResults({
  params,
  onBack,
  backLabel = 'العودة للرئيسية',
}: BrowseResultsProps) {
  const { q, cat, seller, origin } = params;
  const meta = useSession((session) => session.meta);
  const { top } = useSafeAreaInsets();
  // `Number(seller) || undefined` turns '42' into 42, while a missing, non-numeric or zero seller
  // becomes undefined and so sets no filter.
  const search = useSearch({
    browsedQuery: { q, cat, seller: Number(seller) || undefined },
    byUser: origin === 'user',
  });
  // Until there is a query of its own, the base query supplies both the filter count and the
  // results, which need a value.
  const query = search.query ?? search.base;
  const name = catName(meta, cat);
  // Kept in state so that the header and the list hold the same slide object across renders. The
  // function is passed uncalled, so it runs only for the first render.
  const [slide] = useState(newHeaderSlide);
  // Calls `show` on mount and again when the query changes, so that a header moved away by
  // scrolling the old results is back for the new ones.
  useEffect(slide.show, [slide, search.query]);

  // The handler is registered only while this screen has focus, since the function returned by
  // `onSystemBack` serves as the cleanup. `useCallback` is needed because `useFocusEffect` runs
  // again whenever it gets a new function.
  useFocusEffect(
    useCallback(
      () =>
        onSystemBack(() => {
          onBack();
          return true;
        }),
      [onBack],
    ),
  );

  return (
    <Box style={ui.page}>
      <Box style={naturalStyle({ height: top })} />
      <PageWithSlidingHeader
        slide={slide}
        header={
          <>
            <Box style={styles.header}>
              <IconButton
                of={layoutDirection.isRtl() ? ArrowRight : ArrowLeft}
                label={backLabel}
                onPress={onBack}
              />
              <Text
                accessibilityRole="header"
                weight="bold"
                size={20}
                numberOfLines={1}
                style={styles.title}
              >
                {name || 'ابحث عن كل ما تحتاجه'}
              </Text>
            </Box>
            <Box style={styles.bar}>
              <HomeSearchBar
                value={search.text}
                onChange={search.setText}
                onSubmit={search.submit}
                onClear={search.text ? () => search.submit('') : undefined}
                category={name}
                filterCount={activeFilterCount(query)}
                onFilter={search.openFilters}
              />
            </Box>
          </>
        }
      >
        <SearchResults {...search.results} value={query} onScrolled={slide.follow} />
      </PageWithSlidingHeader>
      <DataBanner />
      <SearchFilters {...search.filters} />
    </Box>
  );
}

const styles = {
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 },
  title: { flex: 1 },
  bar: { paddingHorizontal: 16, paddingBottom: 10 },
} as const;

/*
 * Lays the search over the home feed and hands both the state they share. `useHomeSearch` supplies
 * it: `inFeed` decides which of the two is exposed, while `typing` and `query` choose between
 * suggestions and results in the upper one. Both report their scroll offset to one `slide`, which
 * moves the common header. Searches picked in the feed go through `open`, and those from the
 * filter sheet through `search.filters`.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStore } from 'zustand/vanilla';

import { useSession } from '@/core/SessionProvider';
import { DataBanner } from '@/kit/data/DataBanner';
import { Box } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { ui } from '@/kit/look/ui';
import { locationLabel } from '@/locale/locationScope';
import { usePreferences } from '@/locale/preferences';

import { SearchFilters } from '../filters/FilterSheet';
import { newHeaderSlide } from '../headerSlide';
import { HeaderEdge, PageWithSlidingHeader } from '../PageWithSlidingHeader';
import type { SearchQuery } from '../query';
import { patch } from '../queryChanges';
import { HomeSearchRow } from '../search/HomeSearchRow';
import { useOnceTrue } from '../useOnceTrue';
import { HomeFeed, type HomeFeedRef } from './HomeFeed';
import { HomeHeader } from './HomeHeader';
import { SearchLayer } from './SearchLayer';
import { useHomeSearch } from './useHomeSearch';

/** The home tab: the feed, and over it the search with its results. */
export function HomeScreen() {
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const meta = useSession((session) => session.meta);
  const market = usePreferences((preferences) => preferences.market);
  const place = usePreferences((preferences) => preferences.browseLocation);

  const home = useHomeSearch();
  const { search, typing, inFeed, stopTyping, focusField, endSearch } = home;
  const { base, query, open } = search;

  const focused = useFocused();
  /** The feed is mounted only when it is needed, so that a link to a search shows its results sooner. */
  const feedNeeded = useOnceTrue(inFeed);
  // Null until the feed mounts, for example after a start from a search link, hence the `?.` at
  // the refresh.
  const feed = useRef<HomeFeedRef>(null);
  /** True once the feed is drawn. The hidden search layer over it is mounted only then. */
  const [feedDrawn, setFeedDrawn] = useState(false);
  // The initializer keeps one slide for as long as the screen is mounted. A new one on each render
  // would run the effect below every time.
  const [slide] = useState(newHeaderSlide);
  // Measured by the search layer, even while that is hidden. In the feed the header gets 0
  // instead.
  const [barHeight, setBarHeight] = useState(0);
  // A store instead of React state, so that a write during scrolling doesn't render this whole
  // screen.
  const [scrolledState] = useState(() => createStore(() => false));
  // The header returns when the page changes between feed, typing and results.
  useEffect(slide.show, [slide, typing, query]);

  const locationName = locationLabel(place, meta, market);
  // Only an element so far: the feed mounts when `feedNeeded` places it in the tree.
  const homeFeed = (
    <HomeFeed
      ref={feed}
      shown={focused && inFeed}
      onDrawn={() => setFeedDrawn(true)}
      onScrolled={(offset) => {
        slide.follow(offset);
        // The state is a plain boolean, and `true` replaces it instead of merging. Offset 0 gives
        // false and 1 gives true. From 1 to 500 the value stays the same, so zustand notifies no
        // subscriber.
        scrolledState.setState(offset > 0, true);
      }}
      searchRow={
        <HomeSearchRow
          label="ابحث في السوق"
          active={false}
          onSearch={focusField}
          filterCount={0}
          onFilter={search.openFilters}
          locationName={locationName}
          locationChosen={Object.keys(place).length > 0}
          onLocation={() => router.push('/browse-location')}
        />
      }
      onSearch={(filters: SearchQuery) => open(patch(base, filters), { byUser: true })}
    />
  );
  return (
    <Box style={ui.page}>
      <Box style={naturalStyle({ height: top })} />
      <PageWithSlidingHeader
        slide={slide}
        barHeight={inFeed ? 0 : barHeight}
        header={
          <HomeHeader
            locationName={locationName}
            onRefresh={() => {
              // A refresh from the header also leaves an open search, so the user lands on the
              // feed that reloads.
              endSearch();
              feed.current?.refresh({ toast: true });
            }}
            onSearch={focusField}
            onSubmitSearch={home.submit}
          />
        }
      >
        <Box style={styles.fill}>
          <Box aria-hidden={!inFeed} style={styles.fill}>
            {feedNeeded ? homeFeed : null}
            <HeaderEdge scrolledState={scrolledState} />
          </Box>
          {feedDrawn || !inFeed ? (
            <SearchLayer
              search={search}
              typing={typing}
              field={home.field}
              onFocus={home.startTyping}
              focusField={focusField}
              onSubmit={home.submit}
              onPick={home.pick}
              onEnd={endSearch}
              onBack={home.goBack}
              onBarHeight={setBarHeight}
              onScrolled={slide.follow}
            />
          ) : null}
        </Box>
      </PageWithSlidingHeader>
      <DataBanner />
      <SearchFilters
        {...search.filters}
        onApply={(next) => {
          // The sheet can be opened while the user types. Without `stopTyping` the suggestions
          // would go on covering the filtered results.
          search.filters.onApply(next);
          stopTyping();
        }}
        onAlert={(next) => {
          search.filters.onAlert(next);
          stopTyping();
        }}
      />
    </Box>
  );
}

/** True while the tab is open and no other page covers it. */
function useFocused(): boolean {
  // Starts as true, so the first call of the effect changes nothing and causes no extra render.
  const [focused, setFocused] = useState(true);
  // The callback has to keep its identity: with a new function on each render the effect would be
  // cleaned up and run again, switching the state to false and back.
  useFocusEffect(
    useCallback(() => {
      setFocused(true);
      // Renders the newly opened page first.
      return () => startTransition(() => setFocused(false));
    }, []),
  );
  return focused;
}

const styles = {
  fill: { flex: 1 },
} as const;

/*
 * Turns the paged home listings into rows of cards mixed with sections, a promotion and services,
 * and draws them in one list. `useHomeFeed` holds the data, while this component feeds back
 * whether the user has scrolled far down, which also decides if new listings are offered by a
 * button. `edition` tells it when the feed was replaced, and it then returns to the top. Parents
 * can trigger a refresh through the ref and learn of scrolling and the first drawing through
 * callbacks.
 */
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  type ReactNode,
  type Ref,
} from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { ListingCard } from '@/classifieds/ListingCard';
import type { ListRef } from '@/kit/content/List/types';
import { PagedList } from '@/kit/data/PagedList';
import { useAfterDelay } from '@/kit/data/useAfterDelay';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, listingLayout, radius, shadow } from '@/kit/look/theme';
import { useColumns } from '@/kit/look/useColumns';
import { counted } from '@/locale/counted';

import type { SearchQuery } from '../query';
import { HomeServices } from '../services/HomeServices';
import { CardSkeletons } from './CardSkeletons';
import { feedRows, showsFirstOf, type FeedItem, type HomeFeedRow } from './feedRows';
import { HomePromoCard } from './HomePromoCard';
import { HomeSections, JOB_SEARCH } from './HomeSections';
import { HomeTop } from './HomeTop';
import { useHomePromo, useHomeServicesSlot } from './promo';
import { useHomeFeed } from './useHomeFeed';
import { useImpressions } from './useImpressions';
import { useInterestsCheck } from './useInterestsCheck';

/** Once the feed is scrolled further than this, a new `revision` of the session doesn't reload it. */
const READING_OFFSET = 900;

/**
 * Narrows the ref to `refresh`, so a parent can't reach the rest of the feed's state.
 */
export type HomeFeedRef = Pick<ReturnType<typeof useHomeFeed>, 'refresh'>;

interface HomeFeedProps {
  ref: Ref<HomeFeedRef>;
  /** True while the tab is open and nothing covers the feed. */
  shown: boolean;
  /**
   * Receives the vertical offset while `shown` is true; scroll events of a hidden feed aren't
   * reported.
   */
  onScrolled: (offset: number) => void;
  /** Called once the first listings, or the error instead of them, are drawn. */
  onDrawn: () => void;
  /**
   * Handed on to `HomeTop`, so it scrolls with the list's header.
   */
  searchRow: ReactNode;
  onSearch: (query: SearchQuery) => void;
}

export function HomeFeed({ ref, shown, onScrolled, onDrawn, searchRow, onSearch }: HomeFeedProps) {
  const feed = useHomeFeed({ shown });
  const { list: paged, edition, rails, isFarDown } = feed;
  const { items, loading, error } = paged;
  const { refresh } = feed;
  // There is no dependency list, so the handle is rebuilt after each render and holds the current
  // `refresh`, not one from an earlier render.
  useImperativeHandle(ref, () => ({ refresh }));
  useInterestsCheck(shown && !loading);

  // Depends on `loading` alone, so a failed first load counts as drawn too. It also tells
  // `HomeTop` when to render all of its content.
  const isDrawn = useAfterDelay(!loading);
  // Lets the effect call the newest `onDrawn` while depending on `isDrawn` alone. A parent that
  // passes a new function at each render doesn't cause repeated reports.
  const reportDrawn = useEffectEvent(onDrawn);
  useEffect(() => {
    if (isDrawn) reportDrawn();
  }, [isDrawn]);

  const columns = useColumns();
  const promo = useHomePromo();
  const servicesSlot = useHomeServicesSlot();
  const impressions = useImpressions(shown);

  const list = useRef<ListRef>(null);
  // The first edition is skipped, as a new list already starts at the top.
  useEffect(() => {
    // Scrolls to the top when a new feed replaces the old one.
    if (edition > 1) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [edition]);

  // Scroll events come in quick succession, so the state is set just when the threshold is
  // crossed. Moving from 880 to 920 sets it to true, and going on to 1000 sets nothing. An offset
  // of exactly 900 still counts as near the top.
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = nativeEvent.contentOffset.y;
    if (shown) onScrolled(offset);
    const isFar = offset > READING_OFFSET;
    if (isFar !== isFarDown) feed.setIsFarDown(isFar);
  }

  // Tells an empty feed from one that is loading or failed. Without listings, those two get
  // `NO_ROWS`, so no promotion or section stands beside the skeletons or the error. Once there are
  // listings, rows are built even while loading or after an error.
  const isEmpty = !loading && !error && !items.length;
  // A feed without listings still has its other blocks.
  const rows =
    items.length || isEmpty ? feedRows(items, { columns, servicesSlot, promo, loading }) : NO_ROWS;
  const browseJobs = () => onSearch(JOB_SEARCH);

  // `ads` and `sections` return early because they bring their own spacing. The remaining kinds
  // are a promotion or the services, and share the padded block.
  function renderRow(row: HomeFeedRow) {
    if (row.kind === 'ads') return <Cards cards={row.cards} columns={columns} />;
    if (row.kind === 'sections') {
      const hasMore = items.length >= 12;
      return <HomeSections rails={rails} promo={promo} hasMore={hasMore} onSearch={onSearch} />;
    }
    const block =
      row.kind === 'promo' ? (
        <HomePromoCard kind={row.promo} onBrowseJobs={browseJobs} />
      ) : (
        <HomeServices />
      );
    return <Box style={styles.block}>{block}</Box>;
  }

  // The rails aren't part of the rows, so `extraData` is what tells the list to draw its items
  // again when they change. `getItemType` separates the kinds, so a recycled row isn't reused for
  // one of a different shape.
  return (
    <Box style={styles.fill}>
      <PagedList
        ref={list}
        of={paged}
        rows={rows}
        perRow={columns}
        showsFirstOf={showsFirstOf}
        paused={!shown}
        onPull={() => feed.refresh({ toast: true, pulled: true })}
        extraData={rails}
        keyExtractor={({ key }) => key}
        getItemType={({ kind }) => kind}
        renderItem={({ item }) => renderRow(item)}
        {...impressions}
        onScroll={onScroll}
        ListHeaderComponent={
          <HomeTop
            searchRow={searchRow}
            onCategory={(cat) => onSearch({ cat })}
            empty={isEmpty}
            renderAll={isDrawn}
          />
        }
        placeholder={<CardSkeletons columns={columns} />}
        empty={null}
      />
      {shown ? (
        <Notices
          toastText={feed.toastText}
          newCount={isFarDown ? feed.newCount : 0}
          onShowNew={() => {
            // Starts the scroll at once, before the refresh has brought anything. When the new
            // edition arrives, the effect above jumps to the top without animation.
            list.current?.scrollToOffset({ offset: 0, animated: true });
            feed.refresh({ toast: true });
          }}
        />
      ) : null}
    </Box>
  );
}

/**
 * Kept outside the component so that it is the same array in each render; a new `[]` would look
 * like changed data to the list.
 */
const NO_ROWS: HomeFeedRow[] = [];

/**
 * Makes a cell for each column even if cards run out. With 3 columns and 1 card, two empty cells
 * keep their share of the width, so the card isn't stretched across the row.
 */
function Cards({ cards, columns }: { cards: FeedItem[]; columns: number }) {
  return (
    <Box style={styles.cards}>
      {Array.from({ length: columns }, (_, column) => (
        <Box key={column} style={styles.cell}>
          {cards[column] ? <ListingCard compact item={cards[column]} /> : null}
        </Box>
      ))}
    </Box>
  );
}

/** The message after a refresh, or a button if there are new listings. */
function Notices({
  toastText,
  newCount,
  onShowNew,
}: {
  /**
   * Takes precedence over the button: while there is text, new listings aren't offered. An empty
   * text with a count of 0 shows nothing.
   */
  toastText: string;
  newCount: number;
  onShowNew: () => void;
}) {
  // The live region stays mounted when it is empty, so a message appears as a change inside it,
  // which is what screen readers announce.
  return (
    <Box accessibilityLiveRegion="polite" style={styles.notices}>
      {toastText ? (
        <Box style={styles.pill}>
          <Text userContent size={13} weight="bold" color="#fff">
            {toastText}
          </Text>
        </Box>
      ) : newCount > 0 ? (
        <Tap onPress={onShowNew} style={styles.pill}>
          <Icon of={ArrowUp} size={17} color="#fff" />
          <Text userContent size={13} weight="bold" color="#fff">
            {counted(newCount, 'إعلان جديد')}
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

const { edge, columnGap, rowGap } = listingLayout;

/**
 * The notices lie over the full width of the list. `box-none` lets touches beside the pill reach
 * the cards below, while the pill itself can still be pressed.
 */
const styles = {
  fill: { flex: 1 },
  cards: { flexDirection: 'row', gap: columnGap, paddingHorizontal: edge, paddingBottom: rowGap },
  cell: { flex: 1, minWidth: 0 },
  block: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 20 },
  notices: {
    position: 'absolute',
    top: 10,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 18,
    borderRadius: radius.pill,
    backgroundColor: colors.primary,
    ...shadow,
  },
} as const;

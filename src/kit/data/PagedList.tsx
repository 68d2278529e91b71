import type { ReactNode } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { List } from '../content/List';
import type { ListProps } from '../content/List/types';
import { Button } from '../controls/Button';
import { Box } from '../look/primitives';
import { cycleKey, type Identified } from './cycles';
import type { Paged } from './paging';
import { Empty, ErrorState, Loading } from './states';
import { useAfterDelay } from './useAfterDelay';

interface PagedListProps<Item extends Identified, Row = Item> extends Omit<
  ListProps<Row>,
  OwnProps
> {
  /** The result of `usePaged`. */
  of: Paged<Item>;
  /** The rows to draw, if they aren't simply the items. Needs a `keyExtractor`. */
  rows?: readonly Row[];
  columns?: number;
  /** Called instead of `of.refresh` when the user pulls the list down. */
  onPull?: () => void;
  /** Stops loading further pages, for a list that is off screen. */
  paused?: boolean;
  /** Shown while the first page loads. */
  placeholder?: ReactNode;
  /** Shown when there is nothing to list. */
  empty?: ReactNode;
  /** Shown under the items while nothing loads. */
  footer?: ReactNode;
}

type OwnProps =
  | 'data'
  | 'numColumns'
  | 'refreshing'
  | 'onRefresh'
  | 'onEndReached'
  | 'ListEmptyComponent'
  | 'ListFooterComponent';

/** Draws a `usePaged` list in all its states, with pull-to-refresh and loading of further pages. */
export function PagedList<Item extends Identified, Row = Item>({
  of,
  rows,
  columns = 1,
  onPull,
  paused = false,
  placeholder = LOADING,
  empty = NOTHING,
  footer,
  onScroll,
  ...rest
}: PagedListProps<Item, Row>) {
  function loadMore() {
    if (!paused && !of.error && !of.stuck) void of.next();
  }

  function handleScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
    onScroll?.(event);
    // Also checked here, because `onEndReached` is called only once for each length of the list, and a call
    // while a page is loading has no effect.
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const remaining = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (remaining < layoutMeasurement.height / 2) loadMore();
  }

  return (
    <List
      keyExtractor={(row) => cycleKey(row as Identified)}
      {...rest}
      data={rows ?? (of.items as readonly unknown[] as readonly Row[])}
      numColumns={columns}
      refreshing={of.pulled}
      onRefresh={onPull ?? (() => void of.refresh({ pulled: true }))}
      onScroll={handleScroll}
      scrollEventThrottle={16}
      onEndReachedThreshold={0.5}
      onEndReached={loadMore}
      ListFooterComponent={
        <ListFooter of={of} placeholder={placeholder} empty={empty} footer={footer} />
      }
    />
  );
}

const LOADING = <Loading />;
const NOTHING = <Empty />;

function ListFooter<Item>({
  of: { items, loading, loadingMore, stuck, error, next, retry },
  placeholder,
  empty,
  footer,
}: Pick<PagedListProps<Item & Identified>, 'placeholder' | 'empty' | 'footer'> & {
  of: Paged<Item>;
}) {
  // The first rows appear a few at a time. `footer` waits, or it would be shown between them.
  const hasDrawn = useAfterDelay(items.length > 0);
  if (error) return <ErrorState error={error} retry={retry} />;
  if (loading) return placeholder;
  if (loadingMore) return <Loading />;
  return (
    <>
      {items.length ? hasDrawn && footer : empty}
      {stuck ? (
        <Box style={styles.more}>
          <Button outline title="عرض المزيد" onPress={() => void next()} />
        </Box>
      ) : null}
    </>
  );
}

const styles = { more: { padding: 16, alignItems: 'center' } } as const;

import type { ComponentType, ReactElement, Ref } from 'react';
import type { ScrollViewProps } from 'react-native';

type Part = ComponentType | ReactElement | null;

export interface ListProps<Item> extends Omit<
  ScrollViewProps,
  'children' | 'maintainVisibleContentPosition'
> {
  ref?: Ref<ListRef>;
  data: readonly Item[] | null | undefined;
  renderItem: (info: { item: Item; index: number }) => ReactElement | null;
  keyExtractor?: (item: Item, index: number) => string;
  numColumns?: number;
  /** The number of cards in each item, for screens that group cards into rows themselves. */
  perRow?: number;
  /** When `perRow` changes: whether `item` contains the first card of `other`, an item of the old list. */
  showsFirstOf?: (item: Item, other: Item) => boolean;
  /** Approximate height of short rows. A browser then renders a whole screenful at once. */
  rowHeight?: number;
  /** Another value that the rows depend on. They render again when it changes. */
  extraData?: unknown;
  /** A row's view is reused only for rows of the same type. */
  getItemType?: (item: Item, index: number) => string | number | undefined;
  ListHeaderComponent?: Part;
  ListFooterComponent?: Part;
  ListEmptyComponent?: Part;
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  refreshing?: boolean;
  onRefresh?: () => void;
  /** This function and `viewabilityConfig` must not change while the list is mounted. */
  onViewableItemsChanged?: (seen: { viewableItems: { item: Item }[] }) => void;
  viewabilityConfig?: { itemVisiblePercentThreshold: number; minimumViewTime: number };
}

/** The methods that the lists of Android and of the browser have in common. */
export interface ListRef {
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
  scrollToEnd(how?: { animated?: boolean }): void;
}

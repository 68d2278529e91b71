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
  /** How many things an item shows side by side, where the screen puts them in rows by itself. */
  perRow?: number;
  /** With `perRow`: whether an item shows what stood first in one of another width. */
  holds?: (item: Item, other: Item) => boolean;
  /** Of short rows, about: then a screenful comes at once, and little is drawn ahead of it. */
  rowHeight?: number;
  /** Anything besides the items that the rows show. */
  extraData?: unknown;
  /** Rows of one type are reused for each other. */
  getItemType?: (item: Item, index: number) => string | number | undefined;
  ListHeaderComponent?: Part;
  ListFooterComponent?: Part;
  ListEmptyComponent?: Part;
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  refreshing?: boolean;
  onRefresh?: () => void;
  /** Must stay the same function for the life of the list, and so must its terms. */
  onViewableItemsChanged?: (seen: { viewableItems: { item: Item }[] }) => void;
  viewabilityConfig?: { itemVisiblePercentThreshold: number; minimumViewTime: number };
}

/** What screens ask of a list, whichever draws it. */
export interface ListRef {
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
  scrollToEnd(how?: { animated?: boolean }): void;
}

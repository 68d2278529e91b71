import type { ReactElement, ReactNode } from 'react';

import { Box } from '../look/primitives';
import { List } from './List';

export interface CardListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  /** Draws one item, usually as a `Card`. */
  children: (item: Item) => ReactElement;
  /** Shown above the cards; scrolls with them. */
  header?: ReactNode;
  footer?: ReactNode;
  empty?: ReactElement;
}

/** A scrolling list of cards that renders only those near the screen. */
export function CardList<Item>({
  items,
  keyOf,
  children,
  header,
  footer,
  empty,
}: CardListProps<Item>) {
  return (
    <List
      data={items}
      keyExtractor={(item) => String(keyOf(item))}
      renderItem={({ item }) => <Box style={styles.row}>{children(item)}</Box>}
      // `children` may use the screen's state, so the cards redraw whenever it changes.
      extraData={children}
      contentContainerStyle={styles.content}
      ListHeaderComponent={header ? <Box style={styles.header}>{header}</Box> : undefined}
      ListFooterComponent={footer ? <Box style={styles.footer}>{footer}</Box> : undefined}
      ListEmptyComponent={empty}
    />
  );
}

const styles = {
  content: { paddingHorizontal: 20, paddingTop: 16, paddingBottom: 32 },
  header: { gap: 14, paddingBottom: 18 },
  footer: { gap: 14, paddingTop: 4 },
  row: { paddingBottom: 14 },
} as const;

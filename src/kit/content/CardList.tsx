import type { ReactElement, ReactNode } from 'react';

import { Box } from '../look/primitives';
import { List } from './List';

export interface CardListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  /** Draws one item; `Card` is its frame. */
  children: (item: Item) => ReactElement;
  /** What stands over the cards, and scrolls with them. */
  header?: ReactNode;
  footer?: ReactNode;
  empty?: ReactElement;
}

/** The body of a workspace's section: its controls, then one card for each item, however many. */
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
      // Forms around a card change it, too.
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

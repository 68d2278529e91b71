import type { ReactElement, ReactNode } from 'react';

import { List } from '@/kit/List';
import { card } from '@/kit/menu';
import { Box } from '@/kit/primitives';

import { PreviewNote } from './PreviewNote';

export interface CardListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  /** Draws one item; `Card` is its frame. */
  children: (item: Item) => ReactElement;
  /** What stands over the cards, and scrolls with them. */
  header?: ReactNode;
  empty?: ReactElement;
}

/** The body of a section: its controls, then one card for each item, however many. */
export function CardList<Item>({ items, keyOf, children, header, empty }: CardListProps<Item>) {
  return (
    <List
      data={items}
      keyExtractor={(item) => String(keyOf(item))}
      renderItem={({ item }) => <Box style={styles.row}>{children(item)}</Box>}
      // Forms around a card change it, too.
      extraData={children}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <Box style={styles.header}>
          <PreviewNote />
          {header}
        </Box>
      }
      ListEmptyComponent={empty}
    />
  );
}

export function Card({ children }: { children: ReactNode }) {
  return <Box style={styles.card}>{children}</Box>;
}

const styles = {
  content: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 32 },
  header: { gap: 14, paddingBottom: 18 },
  row: { paddingBottom: 14 },
  card: { ...card, padding: 16, gap: 10 },
} as const;

import type { ReactNode } from 'react';

import { Scroll } from '../look/primitives';

/** A row that scrolls sideways, from edge to edge of the screen. */
export const HorizontalScroll = ({ gap = 8, children }: { gap?: number; children: ReactNode }) => (
  <Scroll
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.line}
    contentContainerStyle={[styles.content, { gap }]}
  >
    {children}
  </Scroll>
);

const styles = {
  // Extends past the page's padding.
  line: { marginHorizontal: -20 },
  content: { paddingHorizontal: 20 },
} as const;

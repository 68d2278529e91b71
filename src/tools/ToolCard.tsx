/*
 * Frames a tool's content as a card. Without a title, or with an empty one, the content moves up
 * and no gap remains.
 */
import type { ReactNode } from 'react';

import { card } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { SectionTitle } from '@/kit/SectionTitle';

/** What a tool asks, or what it found. */
export function ToolCard({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Box style={styles.card}>
      {title ? <SectionTitle title={title} /> : null}
      {children}
    </Box>
  );
}

const styles = { card: { ...card, padding: 16, gap: 14 } } as const;

import type { ReactNode } from 'react';

import { Box } from '@/kit/look/primitives';

/** A row that wraps, and whose elements never get wider than the row. */
export function WrappingRow({ spread, children }: { spread?: boolean; children: ReactNode[] }) {
  return (
    <Box style={[styles.row, spread && styles.spread]}>
      {children.map((child, index) => (
        <Box key={index} style={styles.item}>
          {child}
        </Box>
      ))}
    </Box>
  );
}

const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  spread: { justifyContent: 'space-between' },
  item: { maxWidth: '100%' },
} as const;

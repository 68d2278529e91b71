import { Children, type ReactNode } from 'react';

import { Box } from '@/kit/look/primitives';

interface GridProps {
  columns: number;
  gap?: number;
  children: ReactNode;
}

/** Cells of equal width. Those of an incomplete last row don't grow. */
export function Grid({ columns, gap = 12, children }: GridProps) {
  const cell = { width: `${100 / columns}%`, padding: gap / 2 } as const;
  return (
    <Box style={[styles.grid, { margin: -gap / 2 }]}>
      {Children.map(children, (child) => (
        <Box style={cell}>{child}</Box>
      ))}
    </Box>
  );
}

const styles = { grid: { flexDirection: 'row', flexWrap: 'wrap' } } as const;

/*
 * Stacks a section title and whatever children it is given inside one padded card, with equal gaps
 * between them.
 */
import type { ReactNode } from 'react';

import { card } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { SectionTitle } from '@/kit/SectionTitle';

/** One subject of a long page. */
export function TitledBox({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={styles.box}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

const styles = { box: { ...card, padding: 16, gap: 12 } } as const;

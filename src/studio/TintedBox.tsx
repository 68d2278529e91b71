import type { ReactNode } from 'react';

import { Box } from '@/kit/look/primitives';
import { colors, radius } from '@/kit/look/theme';

/** A box for one of several items within a card. */
export function TintedBox({ children }: { children: ReactNode }) {
  return <Box style={styles.box}>{children}</Box>;
}

const styles = {
  box: { backgroundColor: colors.bg, borderRadius: radius.md, padding: 12, gap: 6 },
} as const;

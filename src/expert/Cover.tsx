import type { ReactNode } from 'react';

import { Box } from '@/kit/look/primitives';
import { colors, radius } from '@/kit/look/theme';

/** The coloured card at the top of a page, which says what the page is about. */
export const Cover = ({ children }: { children: ReactNode }) => (
  <Box style={styles.cover}>{children}</Box>
);

export const COVER_TEXT_COLOR = '#fff';

const styles = {
  cover: { backgroundColor: colors.primary, borderRadius: radius.surface, padding: 18, gap: 6 },
} as const;

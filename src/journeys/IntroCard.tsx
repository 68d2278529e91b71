/*
 * Draws a soft card with an icon tile beside a column that holds a heading, an optional text and
 * whatever the caller nests below them.
 */
import type { ReactNode } from 'react';

import type { Glyph } from '@/kit/Icon';
import { IconTile } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';

export interface IntroCardProps {
  icon: Glyph;
  title: string;
  /**
   * An empty text is treated like a missing one, so no blank row adds to the gap.
   */
  text?: string;
  /** The text is a listing's title. */
  userContent?: boolean;
  children?: ReactNode;
}

/** What a page is about, at its head. */
export function IntroCard({ icon, title, text, userContent, children }: IntroCardProps) {
  return (
    <Box style={styles.card}>
      <IconTile Icon={icon} tone="mint" size={44} />
      <Box style={styles.texts}>
        <Text accessibilityRole="header" weight="bold" size={18}>
          {title}
        </Text>
        {text ? (
          <Text userContent={userContent} size={13} color={colors.ink2}>
            {text}
          </Text>
        ) : null}
        {children}
      </Box>
    </Box>
  );
}

/**
 * `flex: 1` gives the column the width left by the icon, so long titles wrap inside the card.
 */
const styles = {
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderRadius: radius.surface,
    backgroundColor: colors.lightSoft,
  },
  texts: { flex: 1, gap: 4 },
} as const;

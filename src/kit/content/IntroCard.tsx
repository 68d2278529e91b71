import type { ReactNode } from 'react';

import { Icon, type Glyph } from '../look/Icon';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { radius } from '../look/theme';
import { tones, type Tone } from '../look/tones';

interface IntroCardProps {
  icon: Glyph;
  title: string;
  text?: string;
  /** `text` was written by a user, such as a listing's title, and isn't translated. */
  userContent?: boolean;
  tone?: Tone;
  children?: ReactNode;
}

/** A coloured card at the top of a page that says what the page is for. */
export function IntroCard({
  icon,
  title,
  text,
  userContent,
  tone = 'mint',
  children,
}: IntroCardProps) {
  const { fill, text: ink } = tones[tone];
  return (
    <Box style={[styles.card, { backgroundColor: fill }]}>
      <Icon of={icon} size={28} color={ink} />
      <Box style={styles.texts}>
        <Text accessibilityRole="header" weight="bold" size={18}>
          {title}
        </Text>
        {text ? (
          <Text userContent={userContent} size={13} color={tones.grey.text}>
            {text}
          </Text>
        ) : null}
        {children}
      </Box>
    </Box>
  );
}

const styles = {
  card: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: radius.surface },
  texts: { flex: 1, gap: 4 },
} as const;

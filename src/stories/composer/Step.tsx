/*
 * Gives the composer's sections a common look: a numbered heading with content below it, and a
 * highlighted hint with a light bulb.
 */
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import type { ReactNode } from 'react';

import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';

/**
 * The number is set by the caller and not counted, so adding or moving a step means renumbering
 * the others by hand. Only the title has the header role, which keeps the number and the note out
 * of the heading that screen readers announce.
 */
export function Step({
  number,
  title,
  note,
  children,
}: {
  number: number;
  title: string;
  note?: string;
  children: ReactNode;
}) {
  return (
    <Box style={styles.step}>
      <Box style={styles.head}>
        <Box style={styles.number}>
          <Text size={13} weight="bold" color="#fff">
            {String(number)}
          </Text>
        </Box>
        <Text accessibilityRole="header" weight="bold" size={15}>
          {title}
        </Text>
        {note ? (
          <Text size={12} color={colors.ink2}>
            {note}
          </Text>
        ) : null}
      </Box>
      {children}
    </Box>
  );
}

/**
 * The text takes the width left beside the icon, so a long hint wraps there instead of running
 * past the edge.
 */
export function Tip({ text }: { text: string }) {
  return (
    <Box style={styles.tip}>
      <Icon of={Lightbulb} size={17} color={tones.amber.icon} />
      <Text size={12} style={styles.note}>
        {text}
      </Text>
    </Box>
  );
}

const styles = {
  step: { gap: 12 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  number: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  note: { flex: 1 },
  tip: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: tones.amber.tile,
  },
} as const;

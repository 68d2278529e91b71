/*
 * Turns a fraction into a whole percentage and uses that one number for the accessibility value,
 * the text and the bar width, so the three can't disagree.
 */
import { translate } from '@/locale/translate';

import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';

interface UploadProgressProps {
  /** From 0 to 1. */
  progress: number;
  /** The text before the percentage. */
  label?: string;
}

export function UploadProgress({ progress, label = 'رفع الملف:' }: UploadProgressProps) {
  // Rounds to the nearest percent: 0.426 gives 43, and 0.996 already gives 100.
  const percent = Math.round(progress * 100);
  return (
    <Box accessibilityRole="progressbar" aria-valuenow={percent} style={styles.column}>
      <Text userContent size={13} weight="medium">
        {`${translate(label)} ${percent}%`}
      </Text>
      <Box style={styles.track}>
        <Box style={[styles.part, { width: `${percent}%` }]} />
      </Box>
    </Box>
  );
}

/**
 * `overflow` clips the fill to the rounded ends of the track.
 */
const styles = {
  column: { gap: 6 },
  track: { height: 6, borderRadius: 3, backgroundColor: colors.g3, overflow: 'hidden' },
  part: { height: 6, borderRadius: 3, backgroundColor: colors.accent },
} as const;

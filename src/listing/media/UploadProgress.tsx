/*
 * Turns the uploaded share, expected between 0 and 1, into a whole percentage and shows it as text
 * and as a bar. One rounded number feeds the text, the bar's width and the value for screen
 * readers, so the three agree: 0.256 gives 26 in each.
 */
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';

/** How much of a file has arrived. */
export function UploadProgress({ share }: { share: number }) {
  const percent = Math.round(share * 100);
  return (
    <Box accessibilityRole="progressbar" aria-valuenow={percent} style={styles.column}>
      <Text size={13} weight="medium">
        {`رفع الملف: ${percent}%`}
      </Text>
      <Box style={styles.track}>
        <Box style={[styles.part, { width: `${percent}%` }]} />
      </Box>
    </Box>
  );
}

const styles = {
  column: { gap: 6 },
  track: { height: 6, borderRadius: 3, backgroundColor: colors.g3, overflow: 'hidden' },
  part: { height: 6, borderRadius: 3, backgroundColor: colors.accent },
} as const;

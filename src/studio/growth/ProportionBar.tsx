import { Box } from '@/kit/look/primitives';
import { bgTone, colors } from '@/kit/look/theme';

/** A bar that shows a part of a whole. Screen readers use the text beside it. */
export function ProportionBar({ of, whole }: { of: number; whole: number }) {
  const percent = whole > 0 ? Math.min(100, (of / whole) * 100) : 0;
  return (
    <Box style={styles.track}>
      <Box style={[styles.bar, { width: `${percent}%` }]} />
    </Box>
  );
}

const styles = {
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: bgTone('#E9EFF1') },
  bar: { height: 6, borderRadius: 3, backgroundColor: colors.accent },
} as const;

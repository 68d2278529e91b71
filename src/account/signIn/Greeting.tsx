import { useKeyboardVisible } from '@/kit/frames/useKeyboardVisible';
import { BrandMark } from '@/kit/look/marks';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** Logo and headline above a form. Hidden while people type, so that a small phone shows the whole form. */
export function Greeting({ headline, note }: { headline: string; note: string }) {
  if (useKeyboardVisible()) return null;
  return (
    <Box style={styles.column}>
      <BrandMark size={60} />
      <Text accessibilityRole="header" size={24} weight="black" style={styles.centred}>
        {headline}
      </Text>
      {note ? (
        <Text size={15} color={colors.ink2} style={styles.centred}>
          {note}
        </Text>
      ) : null}
    </Box>
  );
}

const styles = {
  column: { alignItems: 'center', gap: 6 },
  centred: { textAlign: 'center' },
} as const;

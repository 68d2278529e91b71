import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';

/** What of the shops is a trial. */
export function PreviewNote() {
  return (
    <Box style={styles.note}>
      <Text size={13} color={colors.ink2}>
        الدفع والشحن والضمان هنا تجارب معاينة. لا تُخصم أموال ولا تُرسل شحنات.
      </Text>
    </Box>
  );
}

const styles = {
  note: { backgroundColor: colors.light, borderRadius: radius.md, padding: 12 },
} as const;

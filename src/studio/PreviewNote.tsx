import { useCapabilities } from '@/core/capabilities';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';

/** Stands where the shops take no money: everything is a trial then. */
export function PreviewNote() {
  const { commerce } = useCapabilities();
  if (commerce) return null;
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

import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';

/** What of the workspace is a trial, and what is not. */
export function PreviewNote() {
  return (
    <Box style={styles.note}>
      <Text size={13} color={colors.ink2}>
        الفحص والضمان والدفع تجارب معاينة. المواعيد والطلبات محفوظة داخل حسابك.
      </Text>
    </Box>
  );
}

const styles = {
  note: { backgroundColor: colors.light, borderRadius: radius.md, padding: 12 },
} as const;

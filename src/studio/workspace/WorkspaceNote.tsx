import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';

/** What of the workspace is a trial. */
export function WorkspaceNote() {
  return (
    <Box style={styles.note}>
      <Text size={13} color={colors.ink2}>
        عروض الأسعار ومراحل التسليم مسجلة في التطبيق. لا يتم دفع أو حجز أموال. المزادات تجارب غير
        ملزمة ولا تحجز السلعة من متجرها.
      </Text>
    </Box>
  );
}

const styles = {
  note: { backgroundColor: colors.light, borderRadius: radius.md, padding: 12 },
} as const;

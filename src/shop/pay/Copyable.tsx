/*
 * Shows a code in large type and offers the same text for sharing.
 */
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { share } from '@/platform/share';

/** Shows a code that people can select or share. */
export function Copyable({ value }: { value: string }) {
  // Left-to-right layout keeps the code's characters in order on an Arabic page. A failed share is
  // reported through `notifyError` instead of becoming an unhandled rejection.
  return (
    <Box style={styles.box}>
      <Text userContent selectable leftToRight weight="black" size={24} style={styles.value}>
        {value}
      </Text>
      <Button
        outline
        title="مشاركة / نسخ"
        onPress={() => void share.text(value).catch(notifyError)}
      />
    </Box>
  );
}

/**
 * The letter spacing is only visual; the shared text has no added spaces.
 */
const styles = {
  box: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: radius.lg,
    backgroundColor: colors.light,
  },
  value: { letterSpacing: 2, textAlign: 'center' },
} as const;

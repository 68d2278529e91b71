/*
 * Shows tips as bulleted rows, with wrapped words kept beside their bullet because only the words
 * flex. Each text is its row's key, so the tips in one list must differ.
 */
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function Tips({ tips, size }: { tips: readonly string[]; size?: number }) {
  return (
    <Box style={styles.list}>
      {tips.map((tip) => (
        <Box key={tip} style={styles.tip}>
          <Text size={size} color={colors.ink2}>
            {'•'}
          </Text>
          <Text size={size} color={colors.ink2} style={styles.words}>
            {tip}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

const styles = {
  list: { gap: 8 },
  tip: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
} as const;

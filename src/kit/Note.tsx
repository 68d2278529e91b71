import { Box } from './primitives';
import { Text } from './Text';
import { colors, radius } from './theme';
import { tones } from './tones';

/** What one should know before anything else on the page. */
export const Note = ({ text }: { text: string }) => (
  <Box style={styles.note}>
    <Text size={13} color={tones.grey.text}>
      {text}
    </Text>
  </Box>
);

const styles = {
  note: { backgroundColor: colors.light, borderRadius: radius.md, padding: 12 },
} as const;

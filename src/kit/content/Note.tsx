import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors, radius } from '../look/theme';
import { tones } from '../look/tones';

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

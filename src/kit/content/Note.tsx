import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors, radius } from '../look/theme';
import { tones } from '../look/tones';

/** A tinted box with a short explanation, usually at the top of a page. */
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

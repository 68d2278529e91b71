import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

interface RowProps {
  /** A user's own text, or a text from the server, which is translated. */
  title: string;
  value: string;
  note: string;
  /** Whether the title can be selected, for texts that people copy. */
  selectable?: boolean;
}

export function Row({ title, value, note, selectable }: RowProps) {
  return (
    <Box accessible={!selectable} style={styles.row}>
      <Box style={styles.words}>
        <Text userContent selectable={selectable}>
          {translate(title)}
        </Text>
        <Text size={12} color={colors.ink2}>
          {note}
        </Text>
      </Box>
      <Text userContent weight="bold">
        {translate(value)}
      </Text>
    </Box>
  );
}

const styles = {
  row: { ...ui.between, paddingTop: 10, borderTopWidth: 1, borderColor: bgTone('#EEF2F4') },
  words: { flex: 1, gap: 2 },
} as const;

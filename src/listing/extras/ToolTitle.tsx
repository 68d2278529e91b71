/*
 * Draws a heading row with a navy icon before a bold title. It keeps no state, and the caller
 * chooses both icon and words.
 */
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function ToolTitle({ icon, title }: { icon: Glyph; title: string }) {
  return (
    <Box style={styles.row}>
      <Icon of={icon} size={18} color={colors.navy} />
      <Text weight="bold">{title}</Text>
    </Box>
  );
}

const styles = { row: { flexDirection: 'row', alignItems: 'center', gap: 8 } } as const;

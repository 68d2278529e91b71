import { Icon, type Glyph } from '@/kit/Icon';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';

export function ToolTitle({ icon, title }: { icon: Glyph; title: string }) {
  return (
    <Box style={styles.row}>
      <Icon of={icon} size={18} color={colors.navy} />
      <Text weight="bold">{title}</Text>
    </Box>
  );
}

const styles = { row: { flexDirection: 'row', alignItems: 'center', gap: 8 } } as const;

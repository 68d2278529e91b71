/*
 * Draws a list of tappable rows with a tick on the selected ones; it keeps no state, so the caller
 * works out what is selected and what a tap does.
 */
import Check from 'lucide-react-native/icons/check';

import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';

export interface Option {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * The label is also the React key, so labels must be unique within one list. The dividing line is
 * the top border of each row but the first.
 */
export function OptionRows({ options }: { options: readonly Option[] }) {
  return (
    <Box>
      {options.map(({ label, selected, onPress }, index) => (
        <Tap
          key={label}
          accessibilityLabel={label}
          selected={selected}
          onPress={onPress}
          pressedColor={colors.lightSoft}
          style={[styles.row, index > 0 && styles.ruled]}
        >
          <Text size={16} weight={selected ? 'bold' : 'regular'} style={styles.label}>
            {label}
          </Text>
          {selected ? <Icon of={Check} size={20} color={colors.accent} /> : null}
        </Tap>
      ))}
    </Box>
  );
}

const styles = {
  row: { flexDirection: 'row', gap: 12, minHeight: 54, paddingHorizontal: 20 },
  ruled: { borderTopWidth: 1, borderTopColor: bgTone('#F0F2F5') },
  label: { flex: 1 },
} as const;

/*
 * Draws a checkbox with its label, where the whole row takes the press. It keeps no state: a press
 * only calls `onToggle`, and the tick changes when the parent passes a new `checked`.
 */
import Check from 'lucide-react-native/icons/check';

import { itemText } from '@/locale/itemText';

import { Icon } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';
import { ui } from '../look/ui';

interface CheckRowProps {
  label: string;
  checked: boolean;
  onToggle: () => void;
}

export function CheckRow({ label, checked, onToggle }: CheckRowProps) {
  return (
    <Tap accessibilityRole="checkbox" checked={checked} onPress={onToggle} style={ui.row}>
      <Box style={checked ? styles.checked : styles.check}>
        {checked ? <Icon of={Check} size={18} color="#fff" /> : null}
      </Box>
      <Text size={13} style={styles.text}>
        {itemText(label)}
      </Text>
    </Tap>
  );
}

/**
 * Both states share this size and border, so ticking the box doesn't shift the label.
 */
const check = {
  width: 25,
  height: 25,
  borderRadius: 7,
  borderWidth: 1,
  borderColor: colors.navy,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

const styles = {
  check: { ...check, backgroundColor: bgTone('#fff') },
  checked: { ...check, backgroundColor: colors.primary },
  text: { flex: 1 },
} as const;

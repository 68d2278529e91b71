/*
 * Draws one item of a checklist: a mark and its label, built once and then wrapped either as a
 * plain row or as a pressable checkbox. It keeps no state, so a press just calls the handler, and
 * the mark changes when the parent passes a new `checked`.
 */
import Circle from 'lucide-react-native/icons/circle';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { ActivityIndicator } from 'react-native';

import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

interface CheckLineProps {
  label: string;
  checked: boolean;
  busy?: boolean;
  /** Undefined in a file that somebody else has shared: its checks can only be read. */
  onPress?: () => void;
}

/** An item of a decision file's checklist. */
export function CheckLine({ label, checked, busy, onPress }: CheckLineProps) {
  // While busy, the spinner replaces either mark inside the same 24 by 24 box, so the label
  // doesn't shift.
  const line = (
    <>
      <Box style={styles.mark}>
        {busy ? (
          <ActivityIndicator size="small" color={colors.ok} />
        ) : checked ? (
          <Icon of={CircleCheck} size={24} color={colors.ok} />
        ) : (
          <Icon of={Circle} size={24} color={colors.ink3} />
        )}
      </Box>
      <Text style={styles.label}>{label}</Text>
    </>
  );
  // Without a handler there is nothing to press, so the row gets no checkbox role.
  if (!onPress) return <Box style={ui.row}>{line}</Box>;
  return (
    <Tap
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      checked={checked}
      busy={busy}
      onPress={onPress}
      style={[ui.row, styles.tall]}
    >
      {line}
    </Tap>
  );
}

const styles = {
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1 },
  tall: { minHeight: 52 },
} as const;

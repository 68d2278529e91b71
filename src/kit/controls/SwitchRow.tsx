import { translate } from '@/locale/translate';

import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';

interface SwitchRowProps {
  title: string;
  hint?: string;
  /** For screen readers, when the title names the current state and not the setting. */
  label?: string;
  on: boolean;
  onChange: (on: boolean) => void;
  busy?: boolean;
}

/** A setting that is on or off. The whole row can be pressed. */
export function SwitchRow({ title, hint, label = title, on, onChange, busy }: SwitchRowProps) {
  return (
    <Tap
      accessibilityRole="switch"
      accessibilityLabel={label}
      accessibilityHint={hint && translate(hint)}
      checked={on}
      busy={busy}
      onPress={() => onChange(!on)}
      style={styles.row}
    >
      <Box style={styles.words}>
        <Text size={15}>{title}</Text>
        {hint ? (
          <Text size={13} color={colors.ink2}>
            {hint}
          </Text>
        ) : null}
      </Box>
      <SwitchMark on={on} />
    </Tap>
  );
}

/** Draws a switch. The element around it handles the press. */
export function SwitchMark({ on }: { on: boolean }) {
  return (
    <Box style={[styles.track, on && styles.on]}>
      <Box style={styles.knob} />
    </Box>
  );
}

const styles = {
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
  track: {
    width: 50,
    height: 30,
    borderRadius: 15,
    padding: 3,
    alignItems: 'flex-start',
    backgroundColor: bgTone('#CBD3D8'),
  },
  on: { alignItems: 'flex-end', backgroundColor: colors.accent },
  knob: { width: 24, height: 24, borderRadius: 12, backgroundColor: '#fff' },
} as const;

import ChevronDown from 'lucide-react-native/icons/chevron-down';
import X from 'lucide-react-native/icons/x';

import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

interface ChipProps {
  label: string;
  on: boolean;
  onPress?: () => void;
  /** Called by the cross that the chip has while it is on. */
  onClear?: () => void;
  /** Shows an arrow, to say that a press opens a sheet. */
  caret?: boolean;
  icon?: Glyph;
}

/** The chip of one search filter: white while it is off, filled while it is on. */
export function Chip({ label, on, onPress, onClear, caret, icon }: ChipProps) {
  const color = on ? '#fff' : colors.navy;
  const clear = on ? onClear : undefined;
  return (
    <Box style={styles.chip}>
      <Box style={[styles.pill, on && styles.on]} />
      <Tap
        accessibilityLabel={label}
        selected={on}
        onPress={onPress}
        style={[styles.label, clear && styles.beforeClear]}
      >
        {icon ? <Icon of={icon} size={17} color={color} /> : null}
        <Text weight={on ? 'bold' : 'regular'} color={color} numberOfLines={1}>
          {label}
        </Text>
        {caret && !on ? <Icon of={ChevronDown} size={16} color={colors.ink3} /> : null}
      </Tap>
      {clear ? (
        <Tap
          userContent
          accessibilityLabel={`${translate('إزالة')} ${translate(label)}`}
          onPress={clear}
          style={styles.clear}
        >
          <Icon of={X} size={16} color="#fff" />
        </Tap>
      ) : null}
    </Box>
  );
}

const styles = {
  chip: { flexDirection: 'row', alignItems: 'center' },
  /** The visible pill isn't as tall as the touch area. */
  pill: {
    position: 'absolute',
    pointerEvents: 'none',
    top: 3,
    bottom: 3,
    start: 0,
    end: 0,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: bgTone('#DFE5E8'),
    backgroundColor: bgTone('#fff'),
  },
  on: { backgroundColor: colors.primary, borderColor: colors.primary },
  label: { flexDirection: 'row', gap: 6, paddingHorizontal: 14 },
  beforeClear: { paddingEnd: 0 },
  clear: { alignItems: 'center' },
} as const;

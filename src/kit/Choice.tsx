import { Icon, type Glyph } from './Icon';
import { Box, Tap, type TapProps } from './primitives';
import { Text } from './Text';
import { colors } from './theme';
import { ui } from './ui';

export interface ChoiceProps extends Pick<
  TapProps,
  'accessibilityLabel' | 'accessibilityHint' | 'onLongPress'
> {
  label: string;
  selected: boolean;
  onPress: () => void;
  icon?: Glyph;
}

export function Choice({ label, selected, icon, ...press }: ChoiceProps) {
  return (
    <Tap
      accessibilityLabel={label}
      {...press}
      selected={selected}
      style={[selected ? styles.selected : ui.chip, icon && styles.withIcon]}
    >
      {icon ? <Icon of={icon} size={18} color={colors.navy} /> : null}
      <Text weight={selected ? 'bold' : 'regular'} color={selected ? colors.navy : colors.ink}>
        {label}
      </Text>
    </Tap>
  );
}

export interface ChoicesProps<T> {
  label?: string;
  value: T;
  items: readonly { value: T; label: string }[];
  onChange: (value: T) => void;
}

/** One of a few, all in sight; for many there is `Picker`. */
export function Choices<T>({ label, value, items, onChange }: ChoicesProps<T>) {
  return (
    <Box style={styles.column}>
      {label ? <Text weight="medium">{label}</Text> : null}
      <Box style={styles.row}>
        {items.map((item) => (
          <Choice
            key={String(item.value)}
            label={item.label}
            selected={item.value === value}
            onPress={() => onChange(item.value)}
          />
        ))}
      </Box>
    </Box>
  );
}

const styles = {
  selected: { ...ui.chip, ...ui.selected },
  withIcon: { flexDirection: 'row', gap: 8 },
  column: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;

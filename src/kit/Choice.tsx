import { Icon, type Glyph } from './Icon';
import { Box, Scroll, Tap, type TapProps } from './primitives';
import { Text } from './Text';
import { colors } from './theme';
import { ui } from './ui';

export interface ChoiceProps extends Pick<
  TapProps,
  'accessibilityLabel' | 'accessibilityHint' | 'onLongPress' | 'disabled'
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
  items: readonly { value: T; label: string; disabled?: boolean }[];
  onChange: (value: T) => void;
  /** Where height is dear: the line is moved sideways. */
  oneLine?: boolean;
}

/** One of a few, all in sight; for many there is `Picker`. */
export function Choices<T>({ label, value, items, onChange, oneLine }: ChoicesProps<T>) {
  const choices = items.map((item) => (
    <Choice
      key={String(item.value)}
      label={item.label}
      selected={item.value === value}
      disabled={item.disabled}
      onPress={() => onChange(item.value)}
    />
  ));
  return (
    <Box style={styles.column}>
      {label ? <Text weight="medium">{label}</Text> : null}
      {oneLine ? (
        <Scroll
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.line}
        >
          {choices}
        </Scroll>
      ) : (
        <Box style={styles.row}>{choices}</Box>
      )}
    </Box>
  );
}

const styles = {
  selected: { ...ui.chip, ...ui.selected },
  withIcon: { flexDirection: 'row', gap: 8 },
  column: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  line: { gap: 8 },
} as const;

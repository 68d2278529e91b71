import { Box, Tap } from './primitives';
import { Text } from './Text';
import { colors } from './theme';
import { ui } from './ui';

export interface ChoiceProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

export function Choice({ label, selected, onPress }: ChoiceProps) {
  return (
    <Tap
      accessibilityLabel={label}
      selected={selected}
      onPress={onPress}
      style={selected ? styles.selected : ui.chip}
    >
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
  column: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;

/*
 * Draws a row of choices that scrolls sideways, with one highlighted. The parent owns the
 * selection: a press only reports the item's value, and the highlight moves when the new value
 * comes back as a prop.
 */
import { Scroll, Tap } from '@/kit/primitives';
import { naturalLength } from '@/kit/scale';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';

/**
 * Values are compared with === and turned into strings for the keys, so simple values fit best. 1
 * and '1' would get the same key.
 */
interface FilterChipsProps<T> {
  value: T;
  items: readonly { value: T; label: string }[];
  onChange: (value: T) => void;
}

/** One of a few in a line that runs from edge to edge. */
export function FilterChips<T>({ value, items, onChange }: FilterChipsProps<T>) {
  return (
    <Scroll
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {items.map((item) => {
        const selected = item.value === value;
        return (
          <Tap
            key={String(item.value)}
            accessibilityLabel={item.label}
            selected={selected}
            onPress={() => onChange(item.value)}
            style={[styles.chip, selected && styles.selected]}
          >
            <Text
              size={13}
              weight={selected ? 'bold' : 'medium'}
              color={selected ? '#fff' : colors.ink}
              numberOfLines={1}
            >
              {item.label}
            </Text>
          </Tap>
        );
      })}
    </Scroll>
  );
}

/**
 * The strip's negative margin is offset by the padding of its content. selected must follow chip
 * in the style array, or its colours would lose.
 */
const styles = {
  strip: { marginHorizontal: -16 },
  chips: { gap: 8, paddingHorizontal: 16 },
  chip: {
    minHeight: naturalLength(44),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: bgTone('#E1E8EB'),
    backgroundColor: bgTone('#fff'),
    paddingHorizontal: 16,
  },
  selected: { backgroundColor: colors.primary, borderColor: colors.primary },
} as const;

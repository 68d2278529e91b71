import { badgeText } from '../content/CountBadge';
import { Scroll, Tap } from '../look/primitives';
import { naturalLength } from '../look/scale';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';

interface FilterChipsProps<T> {
  value: T;
  /** `count` is the number of unread or waiting items. */
  items: readonly { value: T; label: string; count?: number }[];
  onChange: (value: T) => void;
}

/** Tabs above a list that choose what it shows. They scroll sideways, from edge to edge of the screen. */
export const FilterChips = <T,>({ value, items, onChange }: FilterChipsProps<T>) => (
  <Scroll
    horizontal
    accessibilityRole="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.chips}
  >
    {items.map(({ value: itemValue, label, count = 0 }) => {
      const selected = itemValue === value;
      return (
        <Tap
          key={String(itemValue)}
          accessibilityRole="tab"
          selected={selected}
          onPress={() => onChange(itemValue)}
          style={[styles.chip, selected && styles.selected]}
        >
          <Text weight={selected ? 'bold' : 'medium'} color={selected ? '#fff' : colors.ink}>
            {label}
          </Text>
          {count > 0 ? (
            <Text userContent size={12} weight="bold" color={selected ? '#fff' : colors.ok}>
              {badgeText(count)}
            </Text>
          ) : null}
        </Tap>
      );
    })}
  </Scroll>
);

const styles = {
  // Extends past the page's padding.
  strip: { flexGrow: 0, marginHorizontal: -16 },
  chips: { gap: 8, paddingHorizontal: 16 },
  chip: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    // Leaves room for the count, which loads later.
    minWidth: 74,
    minHeight: naturalLength(44),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: bgTone('#E1E8EB'),
    backgroundColor: bgTone('#fff'),
    paddingHorizontal: 16,
  },
  selected: { backgroundColor: colors.primary, borderColor: colors.primary },
} as const;

/*
 * Draws a horizontally scrolling row of filter chips that act as tabs. The component keeps no
 * state: `value` decides which chip is highlighted, and a tap reports its key through `onChange`.
 * The highlight moves only when the parent passes the new value back.
 */
import { badgeText } from '@/kit/CountBadge';
import { Box, Scroll, Tap } from '@/kit/primitives';
import { naturalLength } from '@/kit/scale';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';

import type { Filter } from './filters';

interface FilterChipsProps {
  value: Filter;
  /**
   * Chips appear in this order, and keys must be unique. A count of 0 shows no number.
   */
  items: readonly { key: Filter; label: string; count: number }[];
  /**
   * Also called for a tap on the chip that is already selected, so the receiver must cope with an
   * unchanged key.
   */
  onChange: (filter: Filter) => void;
}

/** The views of the centre, each with how many wait in it. */
export function FilterChips({ value, items, onChange }: FilterChipsProps) {
  return (
    <Box>
      <Scroll
        horizontal
        accessibilityRole="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {items.map(({ key, label, count }) => {
          // At most one chip matches as long as keys are unique; if `value` is missing from
          // `items`, none is highlighted.
          const selected = key === value;
          const color = selected ? '#fff' : colors.ink;
          return (
            <Tap
              key={key}
              accessibilityRole="tab"
              selected={selected}
              onPress={() => onChange(key)}
              style={[styles.chip, selected && styles.selected]}
            >
              <Text size={14} weight={selected ? 'bold' : 'medium'} color={color}>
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
    </Box>
  );
}

/**
 * The radius of 22 is half of the base height of 44, which gives round ends. `selected` overrides
 * the chip's background and border, so it must come after `chip` in the style array.
 */
const styles = {
  strip: { gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  chip: {
    flexDirection: 'row',
    gap: 6,
    minHeight: naturalLength(44),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: bgTone('#E1E8EB'),
    backgroundColor: bgTone('#fff'),
    paddingHorizontal: 16,
  },
  selected: { backgroundColor: colors.primary, borderColor: colors.primary },
} as const;

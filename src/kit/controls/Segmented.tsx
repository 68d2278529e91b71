/*
 * Draws a row of equally wide tabs on a shared track and reports the id of the pressed one. The
 * parent owns the selection: the tab whose id equals `value` is highlighted, and none is if no id
 * matches. A press changes nothing here until the parent passes the new id back.
 */
import { badgeText } from '../content/CountBadge';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors, shadow } from '../look/theme';
import { tones } from '../look/tones';

interface SegmentedProps<Id extends string> {
  value: Id;
  /**
   * The ids are React keys and must be unique. A missing count is treated as 0, and a badge needs
   * a count above 0.
   */
  items: readonly { id: Id; label: string; count?: number }[];
  /**
   * A press of the selected tab isn't filtered out here, so the handler must accept the current
   * id.
   */
  onChange: (id: Id) => void;
}

/** Tabs for the two to four views of a page. */
export function Segmented<Id extends string>({ value, items, onChange }: SegmentedProps<Id>) {
  return (
    <Box accessibilityRole="tablist" style={styles.track}>
      {items.map(({ id, label, count = 0 }) => {
        const selected = id === value;
        return (
          <Tap
            key={id}
            accessibilityRole="tab"
            selected={selected}
            onPress={() => onChange(id)}
            style={[styles.item, selected && styles.selected]}
          >
            <Text
              weight="bold"
              size={14}
              color={selected ? colors.navy : tones.grey.text}
              numberOfLines={1}
              style={styles.label}
            >
              {label}
            </Text>
            {count > 0 ? (
              <Box style={[styles.badge, selected && styles.selectedBadge]}>
                <Text size={11} weight="bold" color={selected ? '#fff' : tones.grey.text}>
                  {badgeText(count)}
                </Text>
              </Box>
            ) : null}
          </Tap>
        );
      })}
    </Box>
  );
}

/**
 * The label may shrink and is cut to one line, while the badge keeps its minimum width, so a long
 * label gives way to the count.
 */
const styles = {
  track: {
    flexDirection: 'row',
    gap: 4,
    padding: 4,
    borderRadius: 16,
    backgroundColor: bgTone('#E9EFF1'),
  },
  item: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: 4,
    borderRadius: 12,
  },
  selected: { backgroundColor: bgTone('#fff'), ...shadow },
  label: { flexShrink: 1 },
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: bgTone('#DCE4E8'),
  },
  selectedBadge: { backgroundColor: colors.primary },
} as const;

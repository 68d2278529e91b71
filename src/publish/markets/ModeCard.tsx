/*
 * Draws one selectable card, with a ring that is filled when selected. It keeps no state: the
 * parent passes `selected` and reacts to `onPress`.
 */
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';

interface ModeCardProps {
  title: string;
  note: string;
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A radio button with a title and an explanation. */
export function ModeCard({ title, note, selected, disabled, onPress }: ModeCardProps) {
  // Later styles override earlier ones, so the selected look replaces only colors. The border
  // width stays the same, and the card doesn't shift when chosen.
  return (
    <Tap
      accessibilityRole="radio"
      accessibilityLabel={title}
      checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.card, selected && styles.selected]}
    >
      <Box style={[styles.ring, selected && styles.chosen]}>
        {selected ? <Box style={styles.dot} /> : null}
      </Box>
      <Box style={styles.words}>
        <Text weight="bold" size={15}>
          {title}
        </Text>
        <Text size={12} color={colors.ink2}>
          {note}
        </Text>
      </Box>
    </Tap>
  );
}

/**
 * Each radius is half the size, which makes circles of the 22-point ring and the 10-point dot.
 * `flex: 1` gives the words the remaining width, so that long notes wrap.
 */
const styles = {
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    borderRadius: 14,
  },
  selected: { borderColor: colors.navy, backgroundColor: colors.lightSoft },
  ring: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: colors.ink3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: colors.navy },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.navy },
  words: { flex: 1, gap: 2 },
} as const;

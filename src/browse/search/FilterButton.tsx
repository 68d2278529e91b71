/*
 * Draws the filter button with the number of set filters on its corner, and tints its background
 * as soon as that number is above zero.
 */
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';

import { CountBadge } from '@/kit/content/CountBadge';
import { IconButton } from '@/kit/controls/IconButton';
import { Box } from '@/kit/look/primitives';
import { colors, radius } from '@/kit/look/theme';

/** Opens the filters and tells how many are set. */
export function FilterButton({ count, onPress }: { count: number; onPress: () => void }) {
  return (
    <Box>
      <IconButton
        of={SlidersHorizontal}
        label="فتح الفلاتر"
        size={22}
        color={colors.navy}
        pressedColor={colors.light}
        style={count > 0 ? styles.on : styles.off}
        onPress={onPress}
      />
      <CountBadge count={count} size={18} color={colors.primary} style={styles.badge} />
    </Box>
  );
}

/**
 * Shared by both states, so that the button keeps its shape and place when the first filter is set
 * and only the background changes.
 */
const button = { borderRadius: radius.md, marginEnd: -6 } as const;

const styles = {
  off: button,
  on: { ...button, backgroundColor: colors.light },
  badge: { position: 'absolute', top: -2, end: -8 },
} as const;

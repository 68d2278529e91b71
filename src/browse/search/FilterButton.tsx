import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';

import { IconButton } from '@/kit/IconButton';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';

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
      {count > 0 ? (
        <Box style={styles.badge}>
          <Text size={10} weight="bold" color="#fff">
            {String(count)}
          </Text>
        </Box>
      ) : null}
    </Box>
  );
}

const off = { borderRadius: radius.md, marginEnd: -6 } as const;

const styles = {
  off,
  on: { ...off, backgroundColor: colors.light },
  badge: {
    position: 'absolute',
    pointerEvents: 'none',
    top: -2,
    end: -8,
    minWidth: 18,
    height: 18,
    borderRadius: 9,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
} as const;

import type { ViewStyle } from 'react-native';

import { Box } from '../look/primitives';
import { naturalStyle } from '../look/scale';
import { Text } from '../look/Text';

interface CountBadgeProps {
  count: number;
  size?: number;
  color?: string;
  /** Styles to add to the pill, usually its position. */
  style?: ViewStyle;
  /** Draws the badge exactly in `size`, for elements that aren't scaled down either. */
  natural?: boolean;
}

/** A count in a coloured pill. Renders nothing for 0. */
export function CountBadge({
  count,
  size = 20,
  color = '#BA3038',
  style,
  natural = false,
}: CountBadgeProps) {
  if (count <= 0) return null;
  const isLarge = size > 20;
  const pill = {
    ...centred,
    minWidth: size,
    height: size,
    borderRadius: size / 2,
    paddingHorizontal: isLarge ? 6 : 4,
    backgroundColor: color,
    ...style,
  };
  return (
    <Box style={natural ? naturalStyle(pill) : pill}>
      <Text
        userContent
        natural={natural}
        maxFontSizeMultiplier={1}
        size={isLarge ? 12 : 10}
        weight="bold"
        color="#fff"
      >
        {badgeText(count)}
      </Text>
    </Box>
  );
}

/** Counts above 99 become "99+", since a badge has no room for three digits. */
export const badgeText = (count: number): string => (count > 99 ? '99+' : String(count));

/** Places a badge on the upper corner of a button. */
export const onCorner = { position: 'absolute', top: -6, end: -6 } as const;

const centred = { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' } as const;

import type { ViewStyle } from 'react-native';

import { Box } from '../look/primitives';
import { naturalStyle } from '../look/scale';
import { Text } from '../look/Text';

interface CountBadgeProps {
  count: number;
  size?: number;
  color?: string;
  /** Where it stands; without this in the row of its neighbours. */
  style?: ViewStyle;
  /** Keeps its nominal size, as what it stands on does. */
  natural?: boolean;
}

/** How many there are, as a pill; nothing for none. */
export function CountBadge({
  count,
  size = 20,
  color = '#BA3038',
  style,
  natural = false,
}: CountBadgeProps) {
  if (count <= 0) return null;
  const large = size > 20;
  const pill = {
    ...centred,
    minWidth: size,
    height: size,
    borderRadius: size / 2,
    paddingHorizontal: large ? 6 : 4,
    backgroundColor: color,
    ...style,
  };
  return (
    <Box style={natural ? naturalStyle(pill) : pill}>
      <Text
        userContent
        natural={natural}
        maxFontSizeMultiplier={1}
        size={large ? 12 : 10}
        weight="bold"
        color="#fff"
      >
        {badgeText(count)}
      </Text>
    </Box>
  );
}

/** A badge has no room for more than two digits. */
export const badgeText = (count: number): string => (count > 99 ? '99+' : String(count));

/** On the upper corner of a button. */
export const onCorner = { position: 'absolute', top: -6, end: -6 } as const;

const centred = { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' } as const;

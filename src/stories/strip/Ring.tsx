/*
 * Draws one entry of the story row: a circle with a name below it. The screen height selects one
 * of two widths, which in turn selects a prepared set of styles, and `state` picks the border from
 * that set. The skeleton uses the same widths, so a loaded ring takes its place without a shift.
 */
import Plus from 'lucide-react-native/icons/plus';
import { Image } from 'react-native';

import { thumb } from '@/core/media';
import { Avatar } from '@/kit/content/Avatar';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { useShortScreen } from '@/kit/look/useShortScreen';

/**
 * With the state 'none' a plus sign is drawn and `storyImage` is ignored, while a corner image
 * would still appear.
 */
interface RingProps {
  label: string;
  /** Whether the label contains a person's name, which isn't translated. */
  userContent?: boolean;
  /** Shown under the ring. */
  name: string;
  bold?: boolean;
  /** Whether the seller has unseen stories, only seen ones, or none. */
  state: 'fresh' | 'seen' | 'none';
  storyImage?: string;
  cornerImage?: string | null;
  onPress: () => void;
}

/** A round picture on home that opens the stories of a seller. */
export function Ring({
  label,
  userContent,
  name,
  bold = false,
  state,
  storyImage,
  cornerImage,
  onPress,
}: RingProps) {
  const cornerUri = thumb(cornerImage, 320);
  // The picture is 10 smaller than the ring. At 66 with a border of 2.5, the inside is 61 and the
  // picture 56, which leaves a gap of 2.5 all round.
  const width = useRingWidth();
  const ring = RINGS[width];
  return (
    <Tap
      userContent={userContent}
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.column}
    >
      <Box style={ring[state]}>
        {state === 'none' ? (
          <Icon of={Plus} size={26} color={colors.accent} />
        ) : (
          <Avatar name={name} image={storyImage} size={width - 10} />
        )}
        {cornerUri ? <Image source={{ uri: cornerUri }} style={cornerStyle} /> : null}
      </Box>
      <Text
        userContent
        size={12}
        weight={bold ? 'bold' : 'regular'}
        color={bold ? colors.ink : colors.ink2}
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
        style={styles.name}
      >
        {name}
      </Text>
    </Tap>
  );
}

/** The placeholder of a ring that is still loading. */
export const RingSkeleton = () => (
  <Box style={styles.column}>
    <Box style={RINGS[useRingWidth()].loading} />
  </Box>
);

/**
 * Fixed for both ring widths, and it has to stay at least as wide as the larger one. The row also
 * calculates its item width and the place of the add button from it.
 */
export const COLUMN_WIDTH = 70;

/** Smaller on a short screen, which leaves more room for the listings below. */
export const useRingWidth = () => (useShortScreen() ? 54 : 66);

/**
 * Half the width as radius makes the square a circle.
 */
function ringStyles(width: number) {
  const ring = {
    width,
    height: width,
    borderRadius: width / 2,
    alignItems: 'center',
    justifyContent: 'center',
  } as const;
  return {
    fresh: { ...ring, borderWidth: 2.5, borderColor: colors.accent },
    seen: { ...ring, borderWidth: 2, borderColor: bgTone('#C5CED4') },
    loading: { ...ring, backgroundColor: colors.g1 },
    none: {
      ...ring,
      borderWidth: 2,
      borderStyle: 'dashed',
      borderColor: colors.accent,
      backgroundColor: colors.lightSoft,
    },
  } as const;
}
/**
 * Built once, with a key for each width that `useRingWidth` can return. A new width needs an entry
 * here too.
 */
const RINGS = { 54: ringStyles(54), 66: ringStyles(66) };

const styles = {
  column: { width: COLUMN_WIDTH, alignItems: 'center', justifyContent: 'flex-start', gap: 3 },
  name: { textAlign: 'center' },
} as const;

/**
 * Sticks out 3 beyond the ring. `end` follows the reading direction, so the badge changes sides in
 * right-to-left layouts.
 */
const cornerStyle = compactStyle({
  position: 'absolute',
  bottom: -3,
  end: -3,
  width: 24,
  height: 24,
  borderRadius: 12,
  borderWidth: 2,
  borderColor: colors.bg,
  backgroundColor: colors.light,
} as const);

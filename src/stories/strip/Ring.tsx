import Plus from 'lucide-react-native/icons/plus';
import { Image } from 'react-native';

import { thumb } from '@/core/media';
import { Icon } from '@/kit/Icon';
import { Box, Tap } from '@/kit/primitives';
import { RetryImage } from '@/kit/RetryImage';
import { compactStyle } from '@/kit/scale';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';

interface RingProps {
  label: string;
  /** The label holds somebody's name. */
  userContent?: boolean;
  /** Stands under the ring. */
  name: string;
  bold?: boolean;
  /** Something new, nothing new, or nothing at all yet. */
  state: 'fresh' | 'seen' | 'none';
  image?: string;
  avatar?: string | null;
  onPress: () => void;
}

/** A story on home. */
export function Ring({
  label,
  userContent,
  name,
  bold = false,
  state,
  image,
  avatar,
  onPress,
}: RingProps) {
  const badge = thumb(avatar, 320);
  return (
    <Tap
      userContent={userContent}
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.column}
    >
      <Box style={styles[state]}>
        {state === 'none' ? (
          <Icon of={Plus} size={26} color={colors.accent} />
        ) : (
          <RetryImage
            source={thumb(image, 320)}
            contentFit="cover"
            accessible={false}
            style={picture}
          />
        )}
        {badge ? <Image source={{ uri: badge }} style={corner} /> : null}
      </Box>
      <Text
        userContent
        size={12}
        weight={bold ? 'bold' : 'regular'}
        color={bold ? colors.ink : colors.ink2}
        numberOfLines={1}
        style={styles.name}
      >
        {name}
      </Text>
    </Tap>
  );
}

/** The place of a ring that is still on its way. */
export const RingSkeleton = () => (
  <Box style={styles.column}>
    <Box style={styles.coming} />
  </Box>
);

export const COLUMN = 70;
export const RING_HEIGHT = 89;

const ring = {
  width: 66,
  height: 66,
  borderRadius: 33,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

const styles = {
  column: { width: COLUMN, alignItems: 'center', justifyContent: 'flex-start', gap: 3 },
  fresh: { ...ring, borderWidth: 2.5, borderColor: colors.accent },
  seen: { ...ring, borderWidth: 2, borderColor: bgTone('#C5CED4') },
  coming: { ...ring, backgroundColor: colors.g1 },
  none: {
    ...ring,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.accent,
    backgroundColor: colors.lightSoft,
  },
  name: { textAlign: 'center' },
} as const;

const picture = compactStyle({ width: 56, height: 56, borderRadius: 28 });
const corner = compactStyle({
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

import { thumb } from '@/core/media';

import { Box } from '../look/primitives';
import { compactLength } from '../look/scale';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { RetryImage } from './RetryImage';

interface AvatarProps {
  name: string | null | undefined;
  /** The picture's path on the server. Without one, the name's first letter is shown. */
  image?: string | null;
  size?: number;
}

/** A user's picture. Hidden from screen readers, since the name is always next to it. */
export function Avatar({ name, image, size = 44 }: AvatarProps) {
  const uri = thumb(image, 320);
  const drawnSize = compactLength(size);
  return (
    <Box aria-hidden style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      {uri ? (
        <RetryImage
          source={{ uri }}
          contentFit="cover"
          style={{ width: drawnSize, height: drawnSize }}
          accessible={false}
        />
      ) : (
        <Text userContent weight="bold" size={Math.round(size * 0.4)} color={colors.navy}>
          {[...(name?.trim() ?? '')][0]?.toUpperCase() ?? '؟'}
        </Text>
      )}
    </Box>
  );
}

const styles = {
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.light,
  },
} as const;

/*
 * Draws a square of a given side whose size doesn't depend on the photo, so a row keeps its layout
 * while the photo loads. An empty `image` string gives the icon, at a third of the side: 32 for a
 * square of 96.
 */
import ImageIcon from 'lucide-react-native/icons/image';

import { thumb } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { colors, radius } from '@/kit/look/theme';

/** The small square photo at the start of a row, or an icon for a product without a photo. */
export function ProductImage({ image, size }: { image: string; size: number }) {
  const side = { width: size, height: size };
  return (
    <Box style={[styles.square, side]}>
      {image ? (
        <RetryImage
          source={{ uri: thumb(image, 320) }}
          contentFit="cover"
          accessible={false}
          style={styles.image}
        />
      ) : (
        <Icon of={ImageIcon} size={size / 3} color={colors.ink3} />
      )}
    </Box>
  );
}

/**
 * `overflow` clips the photo to the rounded corners.
 */
const styles = {
  square: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.surface,
    backgroundColor: colors.lightSoft,
  },
  image: { width: '100%', height: '100%' },
} as const;

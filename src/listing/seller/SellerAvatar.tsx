/*
 * Draws a seller's picture in a clipped frame, or an icon where the seller has no picture. The
 * frame takes its corner radius from an exported function, so a component that paints something
 * behind the picture can follow the same outline.
 */
import Building2 from 'lucide-react-native/icons/building-2';
import UserRound from 'lucide-react-native/icons/user-round';

import { thumb } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { bgTone, colors } from '@/kit/look/theme';

/** Size of the picture in the header. */
export const AVATAR_SIZE = 96;

interface SellerAvatarProps {
  page: { avatar: string; title: string; isBusiness: boolean };
  size?: number;
  /** A border that separates the picture from the cover behind it. */
  ring?: boolean;
}

/** A seller's picture: round for people, a square with rounded corners for businesses. */
export function SellerAvatar({ page, size = AVATAR_SIZE, ring = true }: SellerAvatarProps) {
  // Radius and dimensions come from the same size, so the outline keeps its proportions when a
  // caller passes another size. The picture itself has no radius and relies on the frame's hidden
  // overflow to be cut to shape.
  const shape = { width: size, height: size, borderRadius: avatarRadius(page, size) };
  return (
    <Box style={[styles.frame, shape, ring && styles.ring]}>
      {page.avatar ? (
        <RetryImage
          source={thumb(page.avatar, 320)}
          contentFit="cover"
          accessibilityLabel={page.title}
          style={styles.picture}
        />
      ) : (
        <Icon
          of={page.isBusiness ? Building2 : UserRound}
          size={Math.round(size * 0.42)}
          color={colors.navy}
        />
      )}
    </Box>
  );
}

/**
 * At size 96 a business gets 29 (28.8 rounded) and a person 48, which is half the side and
 * therefore a full circle.
 */
export const avatarRadius = ({ isBusiness }: { isBusiness: boolean }, size: number): number =>
  isBusiness ? Math.round(size * 0.3) : size / 2;

const styles = {
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.light,
  },
  ring: { borderWidth: 4, borderColor: bgTone('#fff') },
  picture: { width: '100%', height: '100%' },
} as const;

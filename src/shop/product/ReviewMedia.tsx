/*
 * Shows the pictures and films of one review in a row that scrolls sideways. Pictures appear as
 * thumbnails within the row; a film is a plain tile with a play icon, and a tap hands its address
 * to `openExternal` instead of playing it in place.
 */
import Play from 'lucide-react-native/icons/play';

import { media as address, thumb } from '@/core/media';
import type { ShopReview } from '@/core/wire/shop/product';
import { RetryImage } from '@/kit/content/RetryImage';
import { openExternal } from '@/kit/frames/links';
import { Icon } from '@/kit/look/Icon';
import { Scroll, Tap } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { colors, radius } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

/**
 * Any kind other than `image` is treated as a film. The `uri` serves as the React key, so it must
 * not occur twice in one review.
 */
export function ReviewMedia({ media }: Pick<ShopReview, 'media'>) {
  if (!media.length) return null;
  return (
    <Scroll horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {media.map(({ kind, uri }) =>
        kind === 'image' ? (
          <RetryImage
            key={uri}
            source={{ uri: thumb(uri, 320) }}
            contentFit="cover"
            accessibilityLabel={translate('صورة من المشتري')}
            style={styles.picture}
          />
        ) : (
          <Tap
            key={uri}
            accessibilityLabel="تشغيل فيديو المشتري"
            onPress={() => openExternal(address(uri))}
            style={styles.film}
          >
            <Icon of={Play} size={34} color="#fff" fill="#fff" />
          </Tap>
        ),
      )}
    </Scroll>
  );
}

/**
 * Both kinds of tile take their size from here, which keeps a mixed row even. It has to stand
 * above `styles`, which reads it while the module loads.
 */
const square = { width: 110, height: 110, borderRadius: radius.md } as const;

const styles = {
  row: { gap: 8 },
  picture: compactStyle(square),
  film: { ...square, alignItems: 'center', backgroundColor: colors.primary },
} as const;

/*
 * Paints the top of a seller's page in layers: a photo or a branded background, with a gradient
 * over either. The height grows with the status bar, because the cover extends behind it. The same
 * height calculation is exported for code that must line up with the cover's lower edge.
 */
import { StyleSheet, View } from 'react-native';

import { media } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { gradient } from '@/kit/look/gradient';
import { BrandMark } from '@/kit/look/marks';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

/**
 * A status bar of 24 gives a cover of 200, so 176 remain visible below the bar on every device.
 */
export const coverHeight = (statusBarHeight: number): number => statusBarHeight + 176;

interface SellerCoverProps {
  /** Null while the page loads. */
  page: { cover: string; isBusiness: boolean } | null;
  /**
   * Used twice: for the total height, and to push the brand mark 40 below the status bar.
   */
  statusBarHeight: number;
}

/** The seller's cover picture, or the brand's background. */
export function SellerCover({ page, statusBarHeight }: SellerCoverProps) {
  // Order matters here, since later children are drawn on top: the gradient comes last so that it
  // darkens the picture. While the page is null the brand background appears without its slogan,
  // because the wording depends on whether the seller is a business.
  return (
    <View style={[styles.cover, { height: coverHeight(statusBarHeight) }]}>
      {page?.cover ? (
        <RetryImage
          source={media(page.cover)}
          contentFit="cover"
          transition={150}
          accessibilityLabel={translate('صورة الغلاف')}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <View style={[styles.brand, { paddingTop: statusBarHeight + 40 }]}>
          <BrandMark light size={26} />
          {page ? (
            <Box>
              <Text size={12} color="rgba(255,255,255,0.82)" numberOfLines={1}>
                {page.isBusiness ? 'مساحة أعمالك على تافريو' : 'بيع وشراء بثقة على تافريو'}
              </Text>
            </Box>
          ) : null}
        </View>
      )}
      <View style={[StyleSheet.absoluteFill, page?.cover ? styles.photoScrim : styles.scrim]} />
    </View>
  );
}

/**
 * The photo gradient starts at more than twice the opacity of the plain one (0.55 against 0.25)
 * and darkens again towards the bottom, as a photo can be bright anywhere while the brand
 * background is already dark.
 */
const styles = {
  cover: { overflow: 'hidden', backgroundColor: colors.primary },
  brand: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: 6,
    ...gradient(
      'radial-gradient(circle at 82% 10%, rgba(19,183,155,0.42), rgba(19,183,155,0) 46%), ' +
        'radial-gradient(circle at 4% 104%, rgba(255,255,255,0.10), rgba(255,255,255,0.10) 26%, rgba(255,255,255,0) 26.5%), ' +
        'radial-gradient(circle at 98% 112%, rgba(255,255,255,0.07), rgba(255,255,255,0.07) 34%, rgba(255,255,255,0) 34.5%), ' +
        'linear-gradient(135deg, #1B4468, #0B2036)',
    ),
  },
  scrim: gradient('linear-gradient(rgba(7,24,39,0.25), rgba(7,24,39,0) 45%)'),
  /** Keeps the bar's white buttons visible on any photo. */
  photoScrim: gradient(
    'linear-gradient(rgba(7,24,39,0.55), rgba(7,24,39,0) 45%, rgba(7,24,39,0.30))',
  ),
} as const;

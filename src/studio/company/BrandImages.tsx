/*
 * Shows a company's cover and logo, each left out when it has no path.
 */
import { media } from '@/core/media';
import { RetryImage } from '@/kit/content/RetryImage';
import { radius } from '@/kit/look/theme';

export function BrandImages({ logo, cover }: { logo: string; cover: string }) {
  return (
    <>
      {cover ? <RetryImage source={media(cover)} contentFit="cover" style={styles.cover} /> : null}
      {logo ? <RetryImage source={media(logo)} contentFit="contain" style={styles.logo} /> : null}
    </>
  );
}

/**
 * The logo is fitted whole into its square, so the white background fills whatever space its shape
 * leaves.
 */
const styles = {
  cover: { width: '100%', height: 150, borderRadius: radius.surface },
  logo: { width: 72, height: 72, borderRadius: radius.surface, backgroundColor: '#fff' },
} as const;

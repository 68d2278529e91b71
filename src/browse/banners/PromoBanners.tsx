import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { thumb } from '@/core/media';
import { send } from '@/core/requests';
import type { PromoBanner } from '@/core/wire/banner';
import { RetryImage } from '@/kit/content/RetryImage';
import { useLookup } from '@/kit/data/useLookup';
import { openExternal } from '@/kit/frames/links';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { compactLength } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { useShortScreen } from '@/kit/look/useShortScreen';
import { isEnglish } from '@/locale/language';

import { areBannersExpected, rememberBanners, useBannersExpected } from './expectedBanners';
import { loadBanners, openingBanners } from './loadBanners';
import { bannerRoute } from './model';

interface PromoBannersProps {
  placement?: 'home_top' | 'category_top';
  /** Slug of the category, on a category's page. */
  cat?: string;
  /** Space before the first banner and after the last. */
  inset?: number;
}

/** The banners of a page, side by side. Shows nothing if there are none. */
export function PromoBanners({ placement = 'home_top', cat, inset = 20 }: PromoBannersProps) {
  const { width: windowWidth } = useWindowDimensions();
  const short = useShortScreen();
  const [prefetched] = useState(() =>
    placement === 'home_top' ? openingBanners.take() : undefined,
  );
  const pageKey = [placement, cat].filter(Boolean).join(' ');
  const [isLoaded, setIsLoaded] = useState(false);
  const load = () => {
    const request = prefetched?.answer ?? loadBanners(placement, cat);
    return bannersInTime(pageKey, request).finally(() => setIsLoaded(true));
  };
  const banners = useLookup(pageKey, load, { keepPrevious: true, initialResult: prefetched?.data });
  const isSpaceReserved = useBannersExpected(pageKey) && !isLoaded;

  if (!banners && isSpaceReserved) {
    return (
      <Box
        style={[
          styles.banner,
          short && (isEnglish() ? styles.compactEnglish : styles.compact),
          styles.coming,
          { marginHorizontal: inset },
        ]}
      />
    );
  }
  if (!banners?.length) return null;

  const width = Math.min(windowWidth - 2 * SIDE_SPACE, MAX_WIDTH);
  return (
    <Scroll
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={compactLength(width + GAP)}
      decelerationRate="fast"
      contentContainerStyle={{ flexGrow: 1, gap: GAP, paddingHorizontal: inset }}
    >
      {banners.map((banner) => (
        <Banner key={banner.id} banner={banner} width={width} short={short} />
      ))}
    </Scroll>
  );
}

/**
 * The page's banners, or none if they arrive late and the page has no space reserved: they would push the
 * content down while the user may be about to press something. They show when the page is next opened.
 */
async function bannersInTime(
  pageKey: string,
  request: Promise<PromoBanner[]>,
): Promise<PromoBanner[]> {
  const startTime = Date.now();
  const banners = await request;
  const isLate = Date.now() - startTime > LATE_AFTER_MS;
  const isSpaceReserved = await areBannersExpected(pageKey);
  rememberBanners(pageKey, banners.length > 0);
  return isLate && !isSpaceReserved ? [] : banners;
}

const LATE_AFTER_MS = 500;
const SIDE_SPACE = 20;
const GAP = 12;
const MAX_WIDTH = 520;

interface BannerProps {
  banner: PromoBanner;
  width: number;
  short: boolean;
}

function Banner({ banner, width, short }: BannerProps) {
  const router = useRouter();
  const { id, title, subtitle, cta, image, tint, target, external } = banner;

  function open() {
    // Counts the press. The user doesn't wait for the reply.
    send('POST', '/api/m/banners', { id }).catch(() => undefined);
    const opensInApp = banner.target_kind === 'category' || banner.target_kind === 'listing';
    if (external && !opensInApp) return openExternal(target);
    const route = bannerRoute(banner);
    if (route) router.push(route as Href);
  }

  return (
    <Tap
      accessibilityRole="link"
      accessibilityLabel={title}
      onPress={open}
      style={[
        styles.banner,
        short && (isEnglish() ? styles.compactEnglish : styles.compact),
        { width, backgroundColor: tint || colors.primary },
      ]}
    >
      <Box style={styles.words}>
        <Text weight="bold" size={short ? 16 : 18} color="#fff" style={styles.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text size={13} color="#fff" numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
        {cta ? (
          <Box style={styles.pill}>
            <Text size={12} weight="bold" color="#fff">
              {cta}
            </Text>
          </Box>
        ) : null}
      </Box>
      {image ? (
        <Box style={short ? styles.narrowPicture : styles.picture}>
          <RetryImage
            source={thumb(image)}
            contentFit="cover"
            style={StyleSheet.absoluteFill}
            accessible={false}
          />
        </Box>
      ) : null}
    </Tap>
  );
}

const styles = {
  banner: {
    // A single banner fills the width.
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'stretch',
    // Leaves room for two lines of each text: all banners and their placeholder get the same height.
    minHeight: 126,
    borderRadius: radius.surface,
    overflow: 'hidden',
  },
  compact: { minHeight: 100 },
  /** On short screens, Arabic titles fit on one line, but English ones need two. */
  compactEnglish: { minHeight: 134 },
  coming: { backgroundColor: colors.g1 },
  words: { flex: 1, justifyContent: 'center', gap: 2, paddingHorizontal: 16, paddingVertical: 6 },
  title: { lineHeight: 23 },
  subtitle: { lineHeight: 17 },
  pill: {
    alignSelf: 'flex-start',
    marginTop: 2,
    borderRadius: radius.pill,
    paddingHorizontal: 12,
    paddingVertical: 2,
    backgroundColor: 'rgba(255,255,255,.18)',
  },
  picture: { width: '38%' },
  narrowPicture: { width: '26%' },
} as const;

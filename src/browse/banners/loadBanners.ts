import { get } from '@/core/requests';
import { selectedMarket } from '@/core/settings';
import { currentToken } from '@/core/token';
import { readBanners, type PromoBanner } from '@/core/wire/banner';
import { prefetcher } from '@/lib/prefetcher';

export function loadBanners(placement: string, cat?: string): Promise<PromoBanner[]> {
  const category = cat ? `&cat=${encodeURIComponent(cat)}` : '';
  return get(`/api/m/banners?placement=${placement}${category}`).then(readBanners);
}

/** The home page's banners, requested at the app's start together with the first listings. */
export const openingBanners = prefetcher(
  () => loadBanners('home_top'),
  () => `${currentToken()} ${selectedMarket()}`,
);

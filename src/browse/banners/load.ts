import { get } from '@/core/requests';
import { selectedMarket } from '@/core/settings';
import { currentToken } from '@/core/token';
import { readBanners, type PromoBanner } from '@/core/wire/banner';
import { askedAhead } from '@/lib/ahead';

export function loadBanners(placement: string, cat?: string): Promise<PromoBanner[]> {
  const category = cat ? `&cat=${encodeURIComponent(cat)}` : '';
  return get(`/api/m/banners?placement=${placement}${category}`).then(readBanners);
}

/** The banners of the first home, on their way with its feed: they stand over it. */
export const openingBanners = askedAhead(
  () => loadBanners('home_top'),
  () => `${currentToken()} ${selectedMarket()}`,
);

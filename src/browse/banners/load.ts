import { get } from '@/core/requests';
import { selectedMarket } from '@/core/settings';
import { currentToken } from '@/core/token';
import { askedAhead } from '@/lib/ahead';

import type { PromoBanner } from './model';

export async function loadBanners(placement: string, cat?: string): Promise<PromoBanner[]> {
  const category = cat ? `&cat=${encodeURIComponent(cat)}` : '';
  const { items } = await get<{ items: PromoBanner[] }>(
    `/api/m/banners?placement=${placement}${category}`,
  );
  return items.filter((banner) => typeof banner?.title === 'string');
}

/** The banners of the first home, on their way with its feed: they stand over it. */
export const openingBanners = askedAhead(
  () => loadBanners('home_top'),
  () => `${currentToken()} ${selectedMarket}`,
);

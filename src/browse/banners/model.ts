import type { PromoBanner } from '@/core/wire/banner';
import { safeRoute } from '@/kit/frames/links';

/** The route that a banner opens; null if it has no valid one. */
export function bannerRoute({ target_kind: kind, target }: PromoBanner): string | null {
  if (kind === 'category') return target ? categoryRoute(String(target)) : null;
  if (kind === 'listing') return listingRoute(target);
  const route = safeRoute(target);
  // The website's short addresses, such as "/l/12" and "/c/cars", lead to the same pages.
  const listing = route?.match(/^\/l\/(\d+)(?![^/?#])/)?.[1];
  const category = route?.match(/^\/c\/([a-z0-9-]+)(?![^/?#])/)?.[1];
  if (listing) return listingRoute(listing);
  return category ? categoryRoute(category) : route;
}

const categoryRoute = (slug: string) => `/(tabs)/categories?cat=${encodeURIComponent(slug)}`;

function listingRoute(target: unknown): string | null {
  const id = Number(target);
  return Number.isSafeInteger(id) && id > 0 ? `/listing/${id}` : null;
}

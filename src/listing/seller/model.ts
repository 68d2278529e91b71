import type { SellerListing, SellerProfile } from '@/core/wire/seller';
import { timeOf } from '@/lib/dates';

export const sellerTabs = ['ads', 'reviews', 'about'] as const;
export type SellerTab = (typeof sellerTabs)[number];

export const tabOf = (routeTab: string | undefined): SellerTab =>
  sellerTabs.find((tab) => tab === routeTab) ?? 'ads';

export type SellerKind = 'company' | 'store' | 'individual';

/** Values for the seller's page that are derived from the profile. */
export function viewOf(profile: SellerProfile) {
  const { company, details, store, items } = profile;
  const isBusiness = company !== null || profile.accountType === 'business';
  const businessName = isBusiness ? company?.name || store.name : '';
  return {
    isBusiness,
    kind: kindOf(company !== null, isBusiness),
    title: businessName || profile.name,
    avatar: company?.logo || details?.avatar || profile.avatar,
    cover: company?.cover || details?.cover || '',
    place: mainPlaceOf(items),
    response: items.find((item) => item.seller_response)?.seller_response ?? null,
    /** The listing whose phone number the call button dials. */
    phoneItem: items.find(({ phone, status }) => phone && status !== 'sold') ?? null,
    /** The listing that a new conversation is about. */
    contactItem: items.find(({ status }) => status === 'active') ?? items[0] ?? null,
    total: profile.total ?? items.length,
    ratingCounts: ratingCounts(profile.reviews),
    idVerified: items.some(({ verified }) => verified),
  };
}

function kindOf(isCompany: boolean, isBusiness: boolean): SellerKind {
  if (isCompany) return 'company';
  return isBusiness ? 'store' : 'individual';
}

/** The place with the most listings. */
function mainPlaceOf(items: readonly SellerListing[]): string {
  const [mostFrequent] = countTexts(
    items.map(({ city, gov }) => [...new Set([city, gov])].filter(Boolean).join('، ')),
  );
  return mostFrequent?.[0] ?? '';
}

function ratingCounts(reviews: SellerProfile['reviews']): { n: number; count: number }[] {
  return [5, 4, 3, 2, 1].map((n) => ({
    n,
    count: reviews.filter(({ rating }) => Math.round(rating) === n).length,
  }));
}

/** The categories with their number of listings, the largest first. */
export const categoriesOf = (items: readonly SellerListing[]) =>
  countTexts(items.map(({ cat_name }) => cat_name ?? ''));

/** Counts how often each text occurs, the most frequent first. Leaves out empty ones. */
function countTexts(texts: readonly string[]): [text: string, count: number][] {
  const counts = new Map<string, number>();
  for (const text of texts) if (text) counts.set(text, (counts.get(text) ?? 0) + 1);
  return [...counts].sort(([, a], [, b]) => b - a);
}

type Order = (a: SellerListing, b: SellerListing) => number;

const byNewest: Order = (a, b) => (timeOf(b.created_at) ?? 0) - (timeOf(a.created_at) ?? 0);

/** Sorts by a number. Listings without it come last. */
function byNumber(field: 'price' | 'views', direction: 1 | -1): Order {
  const missing = direction === 1 ? Infinity : -Infinity;
  const numberOf = (item: SellerListing) => item[field] ?? missing;
  return (a, b) => {
    // Without this line the difference of two infinite numbers would be NaN.
    if (numberOf(a) === numberOf(b)) return 0;
    return (numberOf(a) - numberOf(b)) * direction;
  };
}

export const SORTS = [
  { value: 'new', label: 'الأحدث', order: byNewest },
  { value: 'cheap', label: 'الأقل سعرًا', order: byNumber('price', 1) },
  { value: 'pricey', label: 'الأعلى سعرًا', order: byNumber('price', -1) },
  { value: 'views', label: 'الأكثر مشاهدة', order: byNumber('views', -1) },
] as const;

export type SortId = (typeof SORTS)[number]['value'];

/** Filters the listings by category and sorts them. */
export function arrangeListings(
  items: readonly SellerListing[],
  sort: SortId,
  category: string | null,
): SellerListing[] {
  const matches = category === null ? items : items.filter(({ cat_name }) => cat_name === category);
  return [...matches].sort(SORTS.find(({ value }) => value === sort)?.order);
}

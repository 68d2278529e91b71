import type { ListingRecord } from '@/core/wire/listing';
import { distanceKm, type Point } from '@/lib/distance';
import { regions, type MarketCode } from '@/locale/markets';

import { iso } from './accounts';
import { sectionOf } from './catalogue';
import type { Account, Listing, State } from './state';

/** How a listing reads to one viewer: the writer of the records of one reply. */
export function recordWriter(state: State, viewer: Account | null, from?: Point) {
  const average = averages(state);
  const saved = viewer ? state.favourites.get(viewer.id) : undefined;

  return (listing: Listing): ListingRecord => {
    const { cat, sub } = sectionOf(listing.sub);
    const seller = state.accounts.get(listing.sellerId);
    const level = average(listing);
    return {
      id: listing.id,
      title: listing.title,
      price: listing.price,
      currency: regions[listing.market as MarketCode].currency,
      market: listing.market,
      status: listing.status,
      cat_slug: cat.slug,
      sub_slug: sub.slug,
      cat_name: cat.name,
      sub_name: sub.name,
      cat_id: cat.id,
      sub_id: sub.id,
      gov: listing.place.region,
      city: listing.place.name,
      ...(from && { km: Math.round(distanceKm(from, listing.place) * 10) / 10 }),
      img: listing.images[0] ?? '',
      created_at: iso(listing.createdAt),
      fav: saved?.has(listing.id) ?? false,
      featured: listing.featured,
      promotion: listing.promotion,
      negotiable: listing.negotiable,
      deal: level && Math.round((listing.price / level.average - 1) * 1000) / 10,
      n: level && level.count,
      account_type: seller?.accountType ?? 'individual',
      seller: seller ? sellerName(seller) : '',
      verified: seller?.verified ?? false,
      availability_confirmed_at: listing.confirmedAt === null ? null : iso(listing.confirmedAt),
      attrs: listing.attrs,
    };
  };
}

export const sellerName = (account: Account): string => account.businessName ?? account.name;

/** The average price of active listings of the same subcategory in the same country. */
export function averages(state: State) {
  const sums = new Map<string, { sum: number; count: number }>();
  for (const listing of state.listings.values()) {
    if (listing.status !== 'active' || !comparable(listing)) continue;
    const key = `${listing.market} ${listing.sub}`;
    const level = sums.get(key) ?? { sum: 0, count: 0 };
    sums.set(key, { sum: level.sum + listing.price, count: level.count + 1 });
  }
  return (listing: Listing): { average: number; count: number } | null => {
    const level = sums.get(`${listing.market} ${listing.sub}`);
    return level && comparable(listing)
      ? { average: level.sum / level.count, count: level.count }
      : null;
  };
}

const comparable = ({ price, attrs }: Listing): boolean => price > 0 && attrs._auction !== '1';

/*
 * Turns stored listings and accounts into what a given viewer may see. recordWriter prepares the
 * price comparison and the viewer's favourites once, and the function it returns then builds one
 * record per listing, looking up the seller each time. The name helpers build on one another:
 * publicName finds the account and passes it to sellerName, which takes the result of shopName or
 * else the account's own name.
 */
import { publicBusiness } from '@/classifieds/businessKinds';
import type { SellerBusinessInfo } from '@/core/wire/business';
import type { ListingAttrs, ListingRecord } from '@/core/wire/listing';
import { distanceKm, type Point } from '@/lib/distance';
import { regions } from '@/locale/markets';

import { sectionOf } from './categories';
import { iso } from './http';
import { priceLevels } from './priceLevels';
import type { Account, Listing, State } from './state';

/** Returns a function that converts a listing to the record that this viewer receives. */
export function recordWriter(state: State, viewer: Account | null, position?: Point) {
  // Made once per writer, because priceLevels collects the goods to compare with up front. Use one
  // writer for a whole list, but make a new one later, or it compares with outdated listings.
  const priceLevelOf = priceLevels(state);
  const favourites = viewer ? state.favourites.get(viewer.id) : undefined;

  return (listing: Listing): ListingRecord => {
    const { cat, sub } = sectionOf(listing.sub);
    const seller = state.accounts.get(listing.sellerId);
    const level = priceLevelOf(listing);
    // `deal` is the difference from the average in percent, to one decimal: a price of 90 against
    // an average of 120 gives -25. A guest has no id that could equal the seller's, so guests get
    // the attributes without the street.
    return {
      id: listing.id,
      title: listing.title,
      price: listing.price,
      currency: regions[listing.market].currency,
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
      ...(position && { km: Math.round(distanceKm(position, listing.place) * 10) / 10 }),
      img: listing.images[0] ?? '',
      created_at: iso(listing.createdAt),
      fav: favourites?.has(listing.id) ?? false,
      featured: listing.featured,
      ...(listing.promotion && { promotion: listing.promotion }),
      negotiable: listing.negotiable,
      ...(level && {
        deal: Math.round((listing.price / level.average - 1) * 1000) / 10,
        n: level.count,
      }),
      account_type: seller?.accountType ?? 'individual',
      seller: seller ? sellerName(seller) : '',
      verified: seller?.verified ?? false,
      ...(listing.confirmedAt !== null && {
        availability_confirmed_at: iso(listing.confirmedAt),
      }),
      attrs: viewer?.id === listing.sellerId ? listing.attrs : withoutStreet(listing.attrs),
    };
  };
}

/** Only the seller sees the street and house number. */
const withoutStreet = ({ _street, ...attrs }: ListingAttrs): ListingAttrs => attrs;

/** The business name; null for individuals, who may still have one from the past. */
export const shopName = ({ accountType, businessName }: Account): string | null =>
  accountType === 'business' ? businessName : null;

export const isVerifiedBusiness = ({ accountType, verified }: Account): boolean =>
  accountType === 'business' && verified;

/**
 * Only null falls back on the account's own name; an empty business name would be kept.
 */
export const sellerName = (account: Account): string => shopName(account) ?? account.name;

/** The name that others see; empty once the account is closed. */
export function publicName({ accounts }: State, id: number): string {
  const account = accounts.get(id);
  return account ? sellerName(account) : '';
}

/** The public part of an account's business details. */
export const businessOf = (state: State, account: number): SellerBusinessInfo | null =>
  publicBusiness(state.attributes.get(account)?.business ?? null);

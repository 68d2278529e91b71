import { isForRent } from '@/tools/property/model';

import { sectionOf } from '../categories';
import { CITIES } from '../seed/egypt';
import { MONTHLY_RISE, PAST_PRICES, PAST_SIZES } from '../seed/pastHomes';
import type { Listing, State } from '../state';
import { isPriced } from './usualPrices';

/** A property that is or was on the market, for comparing prices. */
export interface Home {
  /** The listing's id; null for invented past listings. */
  id: number | null;
  sub: string;
  forRent: boolean;
  gov: number | null;
  city: number | null;
  area: number;
  /** "1" to "4", or "5+". */
  rooms: string;
  price: number;
  listedAt: number;
  /** The price it was sold for, if the seller reported it. */
  finalPrice: number | null;
}

const MONTH = 30 * 86_400_000;

/** Returns a function that lists all property of the last year, including current listings. */
export function homes(state: State): () => Home[] {
  const earlierHomes = PAST_PRICES.flatMap((row, index) => pastHomes(row, index, state.now()));
  return () => [
    ...earlierHomes,
    ...[...state.listings.values()]
      .filter((listing) => isPriced(listing) && sectionOf(listing.sub).cat.slug === 'real-estate')
      .map((listing) => homeOf(listing, state.finalPrices.get(listing.id) ?? null)),
  ];
}

export function homeOf(listing: Listing, finalPrice: number | null = null): Home {
  const { id, sub, place, price, createdAt, attrs } = listing;
  return {
    id,
    sub,
    forRent: attrs.listingPurpose ? attrs.listingPurpose === 'إيجار' : isForRent(sub),
    gov: place.gov,
    city: place.city,
    area: Number(attrs.area) || NaN,
    rooms: String(attrs.rooms ?? ''),
    price,
    listedAt: createdAt,
    finalPrice,
  };
}

function roomsFor(area: number): string {
  if (area < 80) return '1';
  if (area < 115) return '2';
  return area < 160 ? '3' : '4';
}

/** Invents past listings: varied, but the same at each start. */
function pastHomes(
  [name, sub, perMetre, perMonth]: (typeof PAST_PRICES)[number],
  rowIndex: number,
  now: number,
): Home[] {
  const place = CITIES.find((city) => city.name === name)!;
  return Array.from({ length: perMonth * 12 }, (_, index) => {
    const salt = rowIndex * 31 + index * 17;
    const area = PAST_SIZES[salt % PAST_SIZES.length]!;
    const monthsAgo = Math.floor(index / perMonth) + 0.1 + (salt % 8) / 10;
    const spread = 1 + ((salt % 21) - 10) / 100;
    const price = Math.round(perMetre * area * spread * (1 - MONTHLY_RISE * monthsAgo));
    return {
      id: null,
      sub,
      forRent: isForRent(sub),
      gov: place.gov,
      city: place.city,
      area,
      rooms: roomsFor(area),
      price,
      listedAt: now - monthsAgo * MONTH,
      finalPrice: salt % 3 ? null : Math.round(price * 0.95),
    };
  });
}

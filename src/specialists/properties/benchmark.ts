import type { SpecialistListing } from '@/core/wire/specialists/listings';
import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { median } from '@/lib/figures';

/** The prices per square metre of similar properties. */
export interface PriceBenchmark {
  /** The number of similar listings. */
  sample: number;
  median: number;
  min: number;
  max: number;
  /** When the prices were compared, as an ISO time. */
  at: string;
}

const MAX_AGE_MS = 180 * 86_400_000;
const MIN_SAMPLE = 3;

/** Returns null if the listing lacks details, or if fewer than three listings are similar. */
export function propertyBenchmark(
  listing: SpecialistListing,
  listings: readonly SpecialistListing[],
  now: string,
): PriceBenchmark | null {
  const area = areaOf(listing);
  if (!area || !listing.subcategory || !finishingOf(listing)) return null;
  const prices = listings
    .filter((other) => isAlike(other, listing) && isRecent(other, now))
    .map((other) => Math.round(other.price / areaOf(other)));
  if (prices.length < MIN_SAMPLE) return null;
  return {
    sample: prices.length,
    median: median(prices),
    min: Math.min(...prices),
    max: Math.max(...prices),
    at: now,
  };
}

/** The area in square metres; 0 if it is unknown. */
export function areaOf({ attrs }: SpecialistListing): number {
  const area = numberOf(attrs?.['area']);
  return area > 0 && area < Infinity ? area : 0;
}

export const currencyOf = ({ attrs }: SpecialistListing) => String(attrs?.['currency'] || 'EGP');

const finishingOf = ({ attrs }: SpecialistListing) => String(attrs?.['finishing'] ?? '');

function isAlike(other: SpecialistListing, listing: SpecialistListing): boolean {
  const share = areaOf(other) / areaOf(listing);
  return (
    other.id !== listing.id &&
    other.category === 'real-estate' &&
    other.subcategory === listing.subcategory &&
    other.city === listing.city &&
    currencyOf(other) === currencyOf(listing) &&
    finishingOf(other) === finishingOf(listing) &&
    share >= 0.75 &&
    share <= 1.25 &&
    other.price > 0
  );
}

function isRecent({ createdAt }: SpecialistListing, now: string): boolean {
  const age = (timeOf(now) ?? NaN) - (timeOf(createdAt) ?? NaN);
  return age >= 0 && age <= MAX_AGE_MS;
}

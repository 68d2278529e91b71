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
    .filter((candidate) => isAlike(candidate, listing) && isRecent(candidate, now))
    .map((property) => Math.round(property.price / areaOf(property)));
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

function isAlike(candidate: SpecialistListing, listing: SpecialistListing): boolean {
  const areaRatio = areaOf(candidate) / areaOf(listing);
  return (
    candidate.id !== listing.id &&
    candidate.category === 'real-estate' &&
    candidate.subcategory === listing.subcategory &&
    candidate.city === listing.city &&
    currencyOf(candidate) === currencyOf(listing) &&
    finishingOf(candidate) === finishingOf(listing) &&
    areaRatio >= 0.75 &&
    areaRatio <= 1.25 &&
    candidate.price > 0
  );
}

function isRecent({ createdAt }: SpecialistListing, now: string): boolean {
  const age = (timeOf(now) ?? NaN) - (timeOf(createdAt) ?? NaN);
  return age >= 0 && age <= MAX_AGE_MS;
}

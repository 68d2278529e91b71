import { list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { noteFromPage } from '../listingNews';
import { heard, listingFields } from './listing';

/** One of the seller's own, beside what its card shows. */
export type OwnListing = Read<typeof readOwnListing>;
const readOwnListing = record({
  ...listingFields,
  views: or(number, 0),
  expires_at: maybe(text),
});

/** What somebody has on the market, and what the market asks of them. */
export type OwnListings = Read<typeof readOwnListings>;
export const readOwnListings = record({
  items: list(heard(readOwnListing, noteFromPage)),
  /** Others searched last week for goods such as these, and found none. */
  demand: (value) => Boolean(value),
  /** The listing whose owner should say whether it is still there. */
  reminder: orNull(record({ id: number })),
});

/** What came of one listing. */
export type ListingMetrics = Read<typeof readListingMetrics>;
export const readListingMetrics = record({
  views: number,
  /** Presses, not calls that were answered. */
  calls: number,
  leads: number,
  messages: number,
});

export type DuplicateListing = Read<typeof readDuplicate>;
const readDuplicate = record({ id: number, title: text, price: number });

/** The user's own listings that look like the one being written. */
export const readDuplicates = record({ duplicates: list(readDuplicate) });

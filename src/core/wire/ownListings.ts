import { list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { noteFromPage } from '../listingNews';
import { listingFields, remembered } from './listing';

/** One of the seller's own listings. */
export type OwnListing = Read<typeof readOwnListing>;
const readOwnListing = record({
  ...listingFields,
  views: or(number, 0),
  expires_at: maybe(text),
});

/** The seller's listings, and the questions that the server has about them. */
export type OwnListings = Read<typeof readOwnListings>;
export const readOwnListings = record({
  items: list(remembered(readOwnListing, noteFromPage)),
  /** Whether buyers searched for such goods last week and found none. */
  demand: (value) => Boolean(value),
  /** The listing whose seller should confirm that it is still available. */
  reminder: orNull(record({ id: number })),
});

/** How often buyers looked at a listing, or got in touch. */
export type ListingMetrics = Read<typeof readListingMetrics>;
export const readListingMetrics = record({
  views: number,
  /** Presses on "call", answered or not. */
  calls: number,
  leads: number,
  messages: number,
});

export type DuplicateListing = Read<typeof readDuplicate>;
const readDuplicate = record({ id: number, title: text, price: number });

/** The user's own listings that look like the one being written. */
export const readDuplicates = record({ duplicates: list(readDuplicate) });

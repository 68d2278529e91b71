import { list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { noteFromPage } from '../listingNews';
import { listingFields, readAndNote } from './listing';

/** One of the seller's own listings. */
export type OwnListing = Read<typeof readOwnListing>;
const readOwnListing = record({
  ...listingFields,
  views: or(number, 0),
  expires_at: maybe(text),
});

/** The seller's listings, and hints about them. */
export type OwnListings = Read<typeof readOwnListings>;
export const readOwnListings = record({
  items: list(readAndNote(readOwnListing, noteFromPage)),
  /** Whether the seller may have goods for which buyers searched in vain last week. */
  demand: (value) => Boolean(value),
  /** The listing whose seller should confirm that it is still available. */
  reminder: orNull(record({ id: number })),
});

/** How often buyers viewed a listing or contacted its seller. */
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

/** The user's own listings that resemble the one they are writing. */
export const readDuplicates = record({ duplicates: list(readDuplicate) });

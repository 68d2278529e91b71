import type { ListingRecord } from '@/core/wire/listing';

// The page of a listing shows at once what the pressed card knew; the rest comes from the server.

let opened: ListingRecord | undefined;

export function rememberOpened(listing: ListingRecord): void {
  opened = listing;
}

export const openedListing = (id: number): ListingRecord | undefined =>
  opened?.id === id ? opened : undefined;

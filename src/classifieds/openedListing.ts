import type { ListingRecord } from '@/core/wire/listing';

// The listing whose card was pressed last: its page shows this record until the server's reply comes.

let opened: ListingRecord | undefined;

export function rememberOpened(listing: ListingRecord): void {
  opened = listing;
}

export const openedListing = (id: number): ListingRecord | undefined =>
  opened?.id === id ? opened : undefined;

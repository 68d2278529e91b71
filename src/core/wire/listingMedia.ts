import { or, record, text, type Read } from '@/lib/read';

/** Server paths of a listing's other media; empty if there is none. */
export type ListingMediaSet = Read<typeof readListingMedia>;
export const readListingMedia = record({
  video: or(text, ''),
  floorplan: or(text, ''),
  panorama: or(text, ''),
});

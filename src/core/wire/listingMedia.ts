import { or, record, text, type Read } from '@/lib/read';

/** The server paths of a listing's video, floor plan and panorama; empty for none. */
export type ListingMediaSet = Read<typeof readListingMedia>;
export const readListingMedia = record({
  video: or(text, ''),
  floorplan: or(text, ''),
  panorama: or(text, ''),
});

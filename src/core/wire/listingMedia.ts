import { or, record, text, type Read } from '@/lib/read';

/** What a listing shows beside its photos: server paths, empty where there is none. */
export type ListingMediaSet = Read<typeof readListingMedia>;
export const readListingMedia = record({
  video: or(text, ''),
  floorplan: or(text, ''),
  panorama: or(text, ''),
});

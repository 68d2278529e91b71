import type { ListingMediaSet } from '@/core/wire/listingMedia';

/** Videos and floor plans of listings. */
export const MEDIA: { titleStart: string; media: Partial<ListingMediaSet> }[] = [
  {
    titleStart: 'شقة للإيجار مفروشة بالمعادي',
    media: { video: '/media/film-flat.mp4', floorplan: '/media/floorplan-white-1.jpg' },
  },
];

import type { ListingMediaSet } from '@/core/wire/listingMedia';

/** Videos and floor plans of listings, by the beginning of their titles. */
export const MEDIA: { about: string; media: Partial<ListingMediaSet> }[] = [
  {
    about: 'شقة للإيجار مفروشة بالمعادي',
    media: { video: '/media/film-flat.mp4', floorplan: '/media/floorplan-white-1.jpg' },
  },
];

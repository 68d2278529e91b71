import type { ListingMediaSet } from '@/core/wire/listingMedia';

/** What some listings show beside their photos, by how their titles begin. */
export const MEDIA: { about: string; media: Partial<ListingMediaSet> }[] = [
  {
    about: 'شقة للإيجار مفروشة بالمعادي',
    media: { video: '/media/film-flat.mp4', floorplan: '/media/floorplan-white-1.jpg' },
  },
];

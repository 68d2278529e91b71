/** Property for sale. The listing page estimates its value. */
export const SALE_SUBS = [
  'apartments-sale',
  'villas',
  'lands',
  'shops',
  'chalets',
  'offices',
  'warehouses',
  'townhouses',
  'duplex-penthouses',
  'buildings',
  'farms-property',
  'industrial-property',
];

/** All property for rent. `RENT_SUBS` in `categories.ts` is for fields and tags, and lacks parking. */
export const ALL_RENT_SUBS = [
  'apartments-rent',
  'rooms-rent',
  'villas-rent',
  'commercial-rent',
  'land-rent',
  'student-housing',
  'coworking',
  'parking-storage',
];

/** Property that can be let for short stays. Its owners may offer a booking calendar. */
export const STAY_SUBS = [
  'chalets',
  'apartments-rent',
  'villas-rent',
  'rooms-rent',
  'farms-property',
];

/** Car parts. Their listing page shows which vehicles they fit. */
export const PARTS_SUBS = ['spare-parts', 'tyres-wheels', 'car-audio', 'car-care'];

/** Property for sale: the listing page estimates its value. */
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

/** All property for rent. The catalogue's `RENT_SUBS` decide fields and tags, and lack parking. */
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

/** Short stays: the owner may keep a booking calendar. */
export const STAY_SUBS = [
  'chalets',
  'apartments-rent',
  'villas-rent',
  'rooms-rent',
  'farms-property',
];

/** Car parts: the listing page shows which vehicles they fit. */
export const PARTS_SUBS = ['spare-parts', 'tyres-wheels', 'car-audio', 'car-care'];

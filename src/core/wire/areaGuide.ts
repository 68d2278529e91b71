import { flag, list, maybe, number, oneOf, or, record, text, type Read } from '@/lib/read';

export type FacilityKind = Read<typeof readFacilityKind>;
const readFacilityKind = oneOf(
  'school',
  'kindergarten',
  'university',
  'hospital',
  'clinic',
  'pharmacy',
  'supermarket',
  'transport',
);

/** A facility near a position. */
export type AreaGuidePlace = Read<typeof readPlace>;
const readPlace = record({
  /** The type and number of the element in OpenStreetMap, such as "node/123". */
  id: text,
  /** May be empty. */
  name: or(text, ''),
  kind: readFacilityKind,
  lat: number,
  lng: number,
  /** In metres, as the crow flies. */
  distance: number,
  /** The element's page on the OpenStreetMap site. */
  source: text,
  /** When the element was last edited in OpenStreetMap; may be empty. */
  updated: or(text, ''),
});

/** The facilities around a position: "/api/m/area-guide". */
export type AreaGuide = Read<typeof readAreaGuide>;
export const readAreaGuide = record({
  /** Nearest first. */
  items: list(readPlace),
  lat: number,
  lng: number,
  /** In metres. */
  radius: number,
  source: text,
  /** The date of the OpenStreetMap data; may be empty. */
  sourceAt: or(text, ''),
  fetchedAt: text,
  /** Whether the reply comes from the server's cache. */
  cached: or(flag, false),
  /** Whether the cached data is more than a week old and is being renewed. */
  stale: maybe(flag),
});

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
  /** The type of the map element and its number, as "node/123". */
  id: text,
  /** May be empty. */
  name: or(text, ''),
  kind: readFacilityKind,
  lat: number,
  lng: number,
  /** Metres as the crow flies. */
  distance: number,
  /** The address of its page on the map's own site. */
  source: text,
  /** When the map's contributors last changed it; may be empty. */
  updated: or(text, ''),
});

/** The facilities around a position: "/api/m/area-guide". */
export type AreaGuide = Read<typeof readAreaGuide>;
export const readAreaGuide = record({
  /** Nearest first. */
  items: list(readPlace),
  lat: number,
  lng: number,
  /** Metres. */
  radius: number,
  source: text,
  /** The date of the map's data; may be empty. */
  sourceAt: or(text, ''),
  fetchedAt: text,
  /** Whether the reply comes from the server's cache. */
  cached: or(flag, false),
  /** Whether that cache is more than a week old and is being renewed. */
  stale: maybe(flag),
});

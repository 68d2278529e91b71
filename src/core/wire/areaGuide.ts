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
  /** "node/123": the kind of map element and its number. */
  id: text,
  /** May be empty. */
  name: or(text, ''),
  kind: readFacilityKind,
  lat: number,
  lng: number,
  /** Metres, in a straight line. */
  distance: number,
  /** Its page on the map's own site. */
  source: text,
  /** When the map's contributors last changed it; may be empty. */
  updated: or(text, ''),
});

/** What lies around a position: "/api/m/area-guide". */
export type AreaGuide = Read<typeof readAreaGuide>;
export const readAreaGuide = record({
  /** Nearest first. */
  items: list(readPlace),
  lat: number,
  lng: number,
  /** Metres. */
  radius: number,
  source: text,
  /** How old the map's data is; may be empty. */
  sourceAt: or(text, ''),
  fetchedAt: text,
  /** From the server's own copy. */
  cached: or(flag, false),
  /** That copy is more than a week old and is being renewed. */
  stale: maybe(flag),
});

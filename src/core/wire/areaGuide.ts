export type FacilityKind =
  | 'school'
  | 'kindergarten'
  | 'university'
  | 'hospital'
  | 'clinic'
  | 'pharmacy'
  | 'supermarket'
  | 'transport';

/** A facility near a position. */
export interface AreaGuidePlace {
  /** "node/123": the kind of map element and its number. */
  id: string;
  /** May be empty. */
  name: string;
  kind: FacilityKind;
  lat: number;
  lng: number;
  /** Metres, in a straight line. */
  distance: number;
  /** Its page on the map's own site. */
  source: string;
  /** When the map's contributors last changed it; may be empty. */
  updated: string;
}

/** What lies around a position: "/api/m/area-guide". */
export interface AreaGuide {
  /** Nearest first. */
  items: AreaGuidePlace[];
  lat: number;
  lng: number;
  /** Metres. */
  radius: number;
  source: string;
  /** How old the map's data is; may be empty. */
  sourceAt: string;
  fetchedAt: string;
  /** From the server's own copy. */
  cached: boolean;
  /** That copy is more than a week old and is being renewed. */
  stale?: boolean;
}

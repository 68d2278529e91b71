import type { Point } from '@/lib/distance';

/** A listing as the specialist workspace knows it. */
export interface SpecialistListing {
  id: number;
  title: string;
  /** Slug. */
  category: string;
  /** Whole units of its currency. */
  price: number;
  lat: number | null;
  lng: number | null;
}

/** A search area that somebody drew, or a circle around a centre. */
export interface SavedArea extends Point {
  name: string;
  /** Kilometres. */
  radius: number;
  polygon?: Point[];
}

/** The member's own document: "/api/m/specialists". */
export interface SpecialistsState {
  listings: SpecialistListing[];
  savedAreas: SavedArea[];
}

import type { SavedArea, SpecialistListing } from '@/core/wire/specialists/listings';
import { readLenientAmount } from '@/lib/digits';
import type { Point } from '@/lib/distance';
import { average } from '@/lib/figures';
import { inside, km, validatePolygon } from '@/locale/geometry';

/** A listing's pin on the map, with its position rounded to about a kilometre. */
export interface MapMarker extends Point {
  id: number;
  title: string;
}

interface MapFilter {
  /** Slug. */
  category: string;
  /** As typed; empty for no limit. */
  min: string;
  max: string;
}

/** Pins for the category's listings that have a position and a price within the limits. */
export function markersOf(
  listings: readonly SpecialistListing[],
  { category, min, max }: MapFilter,
): MapMarker[] {
  const [low, high] = [readLenientAmount(min) ?? -Infinity, readLenientAmount(max) ?? Infinity];
  return listings.flatMap((listing) => {
    const { id, title, price, lat, lng } = listing;
    const matches = listing.category === category && price >= low && price <= high;
    if (!matches || lat == null || lng == null) return [];
    return [{ id, title, lat: toHundredth(lat), lng: toHundredth(lng) }];
  });
}

const toHundredth = (degrees: number) => Math.round(degrees * 100) / 100;

/** The pins inside the drawn area; all pins while it has fewer than three corners. */
export function markersInside(
  markers: readonly MapMarker[],
  polygon: readonly Point[],
): readonly MapMarker[] {
  return polygon.length < 3 ? markers : markers.filter((marker) => inside(marker, polygon));
}

/** The drawn area as a record to save. Throws a message for the user if it is invalid. */
export function savedAreaOf(polygon: readonly Point[], name: string): SavedArea {
  const centre = {
    lat: average(polygon.map(({ lat }) => lat)),
    lng: average(polygon.map(({ lng }) => lng)),
  };
  const corners = validatePolygon(polygon, centre);
  const radius = Math.max(0.1, ...corners.map((corner) => km(centre, corner)));
  return { ...centre, name, polygon: corners, radius };
}

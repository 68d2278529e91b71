import type { SavedArea, SpecialistListing } from '@/core/wire/specialists/listings';
import { readFigure } from '@/lib/digits';
import type { Point } from '@/lib/distance';
import { average } from '@/lib/figures';
import { inside, km, validatePolygon } from '@/locale/geometry';

/** A listing as the map shows it: where it is, to about a kilometre. */
export interface MapMarker extends Point {
  id: number;
  title: string;
}

interface MapFilter {
  /** Slug. */
  category: string;
  /** As typed; an empty text is no bound. */
  min: string;
  max: string;
}

/** The listings of a category that have a position and fit the prices. */
export function markersOf(
  listings: readonly SpecialistListing[],
  { category, min, max }: MapFilter,
): MapMarker[] {
  const [low, high] = [readFigure(min) ?? -Infinity, readFigure(max) ?? Infinity];
  return listings.flatMap(({ id, title, category: own, price, lat, lng }) =>
    own === category && lat != null && lng != null && price >= low && price <= high
      ? [{ id, title, lat: toHundredth(lat), lng: toHundredth(lng) }]
      : [],
  );
}

const toHundredth = (degrees: number) => Math.round(degrees * 100) / 100;

/** Two corners make no area yet: until the third nothing is left out. */
export function markersInside(
  markers: readonly MapMarker[],
  polygon: readonly Point[],
): readonly MapMarker[] {
  return polygon.length < 3 ? markers : markers.filter((marker) => inside(marker, polygon));
}

/** The drawn area as it is saved; throws a sentence for the person who drew it. */
export function areaOf(polygon: readonly Point[], name: string): SavedArea {
  const centre = {
    lat: average(polygon.map(({ lat }) => lat)),
    lng: average(polygon.map(({ lng }) => lng)),
  };
  const corners = validatePolygon(polygon, centre);
  const radius = Math.max(0.1, ...corners.map((corner) => km(centre, corner)));
  return { ...centre, name, polygon: corners, radius };
}

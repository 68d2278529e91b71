import { isRecord } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import { distanceKm, type Point } from '@/lib/distance';

/** A saved search area: a drawn outline, or a circle if there is none. */
interface SavedAreaShape extends Point {
  polygon?: readonly Point[] | null;
  /** Kilometres. */
  radius: number;
}

const MAX_LATITUDE = 85;
const MAX_KM = 200;

export const km = distanceKm;

/** Returns a point's pixel on a square world map that is 256 pixels wide at zoom 0. */
export function project({ lat, lng }: Point, zoom: number): { x: number; y: number } {
  const size = worldSize(zoom);
  const phi = (clamp(lat, MAX_LATITUDE) * Math.PI) / 180;
  return {
    x: ((lng + 180) / 360) * size,
    y: ((1 - Math.log(Math.tan(phi) + 1 / Math.cos(phi)) / Math.PI) / 2) * size,
  };
}

export function unproject(x: number, y: number, zoom: number): Point {
  const size = worldSize(zoom);
  const lat = (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / size))) * 180) / Math.PI;
  return { lat: clamp(lat, MAX_LATITUDE), lng: clamp((x / size) * 360 - 180, 180) };
}

/** Whether the map can show this point. */
export const validPoint = ({ lat, lng }: Point): boolean =>
  Math.abs(lat) <= MAX_LATITUDE && Math.abs(lng) <= 180;

const worldSize = (zoom: number) => 256 * 2 ** zoom;
const clamp = (value: number, max: number) => Math.max(-max, Math.min(max, value));

/** Whether a point lies inside a polygon or on its border. */
export function inside(point: Point, polygon: readonly Point[]): boolean {
  const sides = edges(polygon);
  if (sides.some((side) => isOnEdge(point, side))) return true;
  // A line from the point to the east crosses the border an odd number of times only if it begins inside.
  const crossings = sides.filter((side) => isCrossedEastOf(point, side));
  return crossings.length % 2 === 1;
}

const isOnEdge = (point: Point, [a, b]: Edge) =>
  Math.abs(leftTurn(a, b, point)) < 1e-9 && isInBounds(point, a, b);

/** Whether a line from the point to the east crosses the edge. */
function isCrossedEastOf(point: Point, [a, b]: Edge): boolean {
  const startsNorth = a.lat > point.lat;
  const endsNorth = b.lat > point.lat;
  if (startsNorth === endsNorth) return false;
  const crossingLng = ((b.lng - a.lng) * (point.lat - a.lat)) / (b.lat - a.lat) + a.lng;
  return point.lng < crossingLng;
}

/** Returns the corners of a drawn area. Throws an error message for the user if the area isn't valid. */
export function validatePolygon(corners: unknown, centre: Point): Point[] {
  if (!Array.isArray(corners) || corners.length < 3 || corners.length > 60) {
    throw new Error('حدد من 3 إلى 60 نقطة لمنطقة البحث.');
  }
  const polygon = corners.map(readPoint);
  if (!polygon.every((corner) => validPoint(corner) && km(centre, corner) <= MAX_KM)) {
    throw new Error('النطاق المرسوم يجب أن يكون داخل 200 كم من المركز.');
  }
  const sides = edges(polygon);
  const doubleArea = sides.reduce((sum, [a, b]) => sum + a.lng * b.lat - b.lng * a.lat, 0);
  if (Math.abs(doubleArea) < 1e-8) throw new Error('ارسم منطقة ذات مساحة واضحة.');
  const crossesItself = sides.some((side, index) =>
    sides.slice(index + 2).some((laterSide) => doCross(side, laterSide)),
  );
  if (crossesItself) {
    throw new Error('حدود المنطقة تتقاطع؛ ارسمها بالترتيب حول المنطقة.');
  }
  return polygon;
}

export function matchesArea(
  area: SavedAreaShape,
  listing: { lat?: number | null; lng?: number | null },
): boolean {
  const { lat, lng } = listing;
  if (lat == null || lng == null) return false;
  const point = { lat, lng };
  return area.polygon?.length ? inside(point, area.polygon) : km(area, point) <= area.radius;
}

type Edge = readonly [Point, Point];

/** Returns the edges between neighbouring corners, also from the last to the first. */
function edges(polygon: readonly Point[]): Edge[] {
  return polygon.map((corner, index) => [corner, polygon[(index + 1) % polygon.length] as Point]);
}

/** Positive if the path from a through b to c turns left, 0 if it is straight. */
const leftTurn = (a: Point, b: Point, c: Point) =>
  (b.lng - a.lng) * (c.lat - a.lat) - (b.lat - a.lat) * (c.lng - a.lng);

/** Whether two edges cross. Edges that only touch don't, so neighbouring edges never cross. */
const doCross = ([a, b]: Edge, [c, d]: Edge) =>
  leftTurn(a, b, c) * leftTurn(a, b, d) < 0 && leftTurn(c, d, a) * leftTurn(c, d, b) < 0;

const isInBounds = ({ lat, lng }: Point, a: Point, b: Point) =>
  lat >= Math.min(a.lat, b.lat) &&
  lat <= Math.max(a.lat, b.lat) &&
  lng >= Math.min(a.lng, b.lng) &&
  lng <= Math.max(a.lng, b.lng);

/** Reads a corner. If it lacks two numbers, `validPoint` refuses the result. */
function readPoint(corner: unknown): Point {
  const { lat, lng } = isRecord(corner) ? corner : {};
  return { lat: numberOf(lat), lng: numberOf(lng) };
}

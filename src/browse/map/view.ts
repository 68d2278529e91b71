import type { Point } from '@/lib/distance';
import { project, unproject } from '@/locale/geometry';

// A `Spot` is a position on a world map that is 256 pixels wide, whatever the zoom level.

export interface Spot {
  x: number;
  y: number;
}

export const spotOf = (point: Point): Spot => project(point, 0);
export const pointOf = ({ x, y }: Spot): Point => unproject(x, y, 0);

export const MAP_HEIGHT = 320;
export const MIN_ZOOM = 4;
export const MAX_ZOOM = 16;
/** Width in pixels of the world at zoom 0, and of a tile at every zoom level. */
export const WORLD_WIDTH = 256;

export interface Size {
  width: number;
  height: number;
}

export interface Tile {
  /** Also the name of its file. */
  key: string;
  zoom: number;
  x: number;
  y: number;
}

/** The tiles that cover a view and `margin` pixels around it. */
export function tilesIn(centre: Spot, zoom: number, size: Size, margin = 0): Tile[] {
  const scale = 2 ** zoom;
  const range = (middle: number, length: number) => {
    const half = length / 2 + margin;
    const first = Math.max(0, Math.floor((middle * scale - half) / WORLD_WIDTH));
    const last = Math.min(scale - 1, Math.floor((middle * scale + half) / WORLD_WIDTH));
    return Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => first + index);
  };
  const columns = range(centre.x, size.width);
  return range(centre.y, size.height).flatMap((y) =>
    columns.map((x) => ({ key: `${zoom}-${x}-${y}`, zoom, x, y })),
  );
}

/** How far `spot` is to the right of `from` and below it on the screen, in pixels. */
export function offset(spot: Spot, from: Spot, zoom: number): Spot {
  const pixels = 2 ** zoom;
  return { x: (spot.x - from.x) * pixels, y: (spot.y - from.y) * pixels };
}

/** A tap selects a pin that is less than this many pixels away. */
const MAX_TAP_DISTANCE = 22;

/** The pin at a tapped point. If there are several, the first in the list, not the nearest. */
export function markerAt<Marker extends Point>(
  point: Point,
  markers: readonly Marker[],
  zoom: number,
): Marker | undefined {
  const tappedSpot = spotOf(point);
  return markers.find((marker) => {
    const { x, y } = offset(spotOf(marker), tappedSpot, zoom);
    return Math.hypot(x, y) < MAX_TAP_DISTANCE;
  });
}

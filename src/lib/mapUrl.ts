import type { Point } from './distance';

/** The address of an OpenStreetMap page with a marker at the point. */
export function mapUrl({ lat, lng }: Point): string {
  const [north, east] = [lat.toFixed(5), lng.toFixed(5)];
  return `https://www.openstreetmap.org/?mlat=${north}&mlon=${east}#map=16/${north}/${east}`;
}

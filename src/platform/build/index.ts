/*
 * Gives the Android app its server, map tiles and closed routes; without its own variable, `tiles`
 * falls back to OpenStreetMap.
 */
import type { BuildConstants } from './types';

export const buildConstants: BuildConstants = {
  // The build fails without this variable.
  origin: process.env.EXPO_PUBLIC_TAVRIO_ORIGIN!,
  tiles: process.env.EXPO_PUBLIC_TAVRIO_TILES ?? 'https://tile.openstreetmap.org',
  closedRoutes: ['/studio', '/operations', '/workspace', '/vehicles', '/specialists', '/market'],
};

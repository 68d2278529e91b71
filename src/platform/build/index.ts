import type { BuildConstants } from './types';

export const buildConstants: BuildConstants = {
  origin: process.env.EXPO_PUBLIC_TAVRIO_ORIGIN ?? 'https://tavrio.example',
  tiles: process.env.EXPO_PUBLIC_TAVRIO_TILES ?? 'https://tile.openstreetmap.org',
  closedRoutes: ['/studio', '/operations', '/workspace', '/vehicles', '/specialists', '/market'],
};

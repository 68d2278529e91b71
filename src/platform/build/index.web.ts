import type { BuildConstants } from './types';

/** The preview talks to the server it came from, and shows every screen. */
export const buildConstants: BuildConstants = {
  origin: window.location.origin,
  tiles: `${window.location.origin}/tiles`,
  closedRoutes: [],
};

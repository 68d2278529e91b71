import type { BuildConstants } from './types';

/** The browser version talks to the server that its page came from, and opens every route. */
export const buildConstants: BuildConstants = {
  origin: window.location.origin,
  tiles: `${window.location.origin}/tiles`,
  closedRoutes: [],
};

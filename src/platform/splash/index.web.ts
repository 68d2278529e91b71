import type { Splash } from './types';

/** Removes the page's own splash picture, if it has one. */
export const splash: Splash = {
  keep() {},
  hide: () => document.getElementById('splash')?.remove(),
};

import type { Splash } from './types';

/** The page may bring a picture of its own: an element with the id "splash". */
export const splash: Splash = {
  keep() {},
  hide: () => document.getElementById('splash')?.remove(),
};

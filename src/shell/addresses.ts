import { getStateFromPath as lookUp } from 'expo-router/build/fork/getStateFromPath';

/**
 * Returns the navigation state for an address. Home, which every normal start opens ('' on Android), skips
 * the router: that would first prepare the patterns of all routes, while a cheap phone shows nothing.
 */
export const getStateFromPath: typeof lookUp = (path, ...options) =>
  path === '' || path === '/' ? home(path) : lookUp(path, ...options);

const home = (path: string) => ({
  routes: [
    { name: '__root', state: { routes: [{ name: '(tabs)', state: { routes: [screen(path)] } }] } },
  ],
});
const screen = (path: string) => ({ name: 'index', path });

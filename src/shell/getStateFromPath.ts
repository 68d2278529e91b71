import { getStateFromPath as routerFunction } from 'expo-router/build/fork/getStateFromPath';

/**
 * Replaces the router's own function (see `metro.config.js`), which turns an address into the screens to open.
 * The original first prepares the patterns of all routes, while a cheap phone shows nothing. Home, which every
 * normal start opens ('' on Android), doesn't need them.
 */
export const getStateFromPath: typeof routerFunction = (path, ...options) =>
  path === '' || path === '/' ? home(path) : routerFunction(path, ...options);

const home = (path: string) => ({
  routes: [
    { name: '__root', state: { routes: [{ name: '(tabs)', state: { routes: [screen(path)] } }] } },
  ],
});
const screen = (path: string) => ({ name: 'index', path });

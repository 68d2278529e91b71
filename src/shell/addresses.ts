import { getStateFromPath as lookUp } from 'expo-router/build/fork/getStateFromPath';

/**
 * Finds the screens of an address. Every ordinary start asks for home: to look it up, the router would
 * first prepare the patterns of a hundred addresses, while a cheap phone shows nothing.
 */
export const getStateFromPath: typeof lookUp = (path, ...rest) =>
  path === '/' ? home() : lookUp(path, ...rest);

const home = () => ({
  routes: [
    { name: '__root', state: { routes: [{ name: '(tabs)', state: { routes: [screen()] } }] } },
  ],
});
const screen = () => ({ name: 'index', path: '/' });

import { getStateFromPath as lookUp } from 'expo-router/build/fork/getStateFromPath';

/**
 * Finds the screens of an address. Every ordinary start asks for home: to look it up, the router would
 * first prepare the patterns of a hundred addresses, while a cheap phone shows nothing.
 * On Android home's address comes without its slash.
 */
export const getStateFromPath: typeof lookUp = (path, ...rest) =>
  path === '' || path === '/' ? home(path) : lookUp(path, ...rest);

const home = (path: string) => ({
  routes: [
    { name: '__root', state: { routes: [{ name: '(tabs)', state: { routes: [screen(path)] } }] } },
  ],
});
const screen = (path: string) => ({ name: 'index', path });

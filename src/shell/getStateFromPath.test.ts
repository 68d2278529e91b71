/*
 * Compares `getStateFromPath` with the router's own function, on a navigation config built from
 * the files in `routes`. The router gets only file names and empty pages, so no screen is loaded,
 * yet a change in the route tree can still show up as a difference between the states.
 */
import fs from 'node:fs';
import path from 'node:path';

import { getStateFromPath as routerFunction } from 'expo-router/build/fork/getStateFromPath';
import { getNavigationConfig } from 'expo-router/build/getLinkingConfig';
import { getRoutes } from 'expo-router/build/getRoutes';

import { getStateFromPath } from './getStateFromPath';
import { tabSettings } from './TabsLayout';

const folder = path.join(__dirname, '../routes');
const files = fs
  .readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.tsx'))
  .map((name) => `./${name.split(path.sep).join('/')}`);
const page = { default: () => null };
/**
 * The settings are the real ones, since the initial tab can change the state that the router
 * builds.
 */
const tabs = { default: () => null, unstable_settings: tabSettings };
/**
 * Imitates Metro's `require.context`: a function from file key to module, with the list of keys on
 * it.
 */
const context = Object.assign(
  (file: string) => (file.startsWith('./(tabs)/_layout') ? tabs : page),
  {
    keys: () => files,
    resolve: (file: string) => file,
    id: 'routes',
  },
);

const routes = getNavigationConfig(getRoutes(context)!, true, {
  sitemap: true,
  notFound: true,
}) as never;

it.each(['/?q=أرض', '/listing/7'])(
  'getStateFromPath(%s) gives the same state as the router',
  (address) => {
    expect(getStateFromPath(address, routes)).toEqual(routerFunction(address, routes));
  },
);

it.each(['', '/'])(
  'getStateFromPath("%s") gives the same state as the router, even without the list of all addresses',
  (address) => {
    expect(getStateFromPath(address)).toEqual(routerFunction(address, routes));
  },
);

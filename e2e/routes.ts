import fs from 'node:fs';
import path from 'node:path';

const folder = path.resolve(__dirname, '../src/routes');

/** What stands in for the parameters of a path. */
const parameters: Record<string, string> = {
  id: '1001',
  slug: 'used-car-check',
  product: 'corner-6',
};

/** What each link to a page carries: without it there is nothing to ask the server for. */
const carried: Record<string, string> = {
  '/admin-page': '?path=/admin/users',
  '/edit-listing': '?id=1191',
  '/escrow': '?listing=1001',
  '/insights': '?id=1191',
  '/order': '?id=1001',
  '/promote': '?listing=1191',
  '/service-planning': '?tool=inspection',
  '/stay': '?listing=1046',
};

/** Whose page it is: anybody else would only read that it isn't theirs. */
export function ownerOf(route: string): 'buyer' | 'seller' | 'staff' {
  if (/^\/(admin|activations)/.test(route)) return 'staff';
  return route.endsWith('=1191') ? 'seller' : 'buyer';
}

/** Every address of the app, read from its route files: a new screen is covered by being there. */
export const routes: string[] = fs
  .readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !/_layout|^gallery/.test(file))
  .map((file) =>
    file
      .split(path.sep)
      .join('/')
      .replace(/\.tsx$/, ''),
  )
  .map((name) =>
    `/${name}`
      .replace(/\/\([^)]*\)/g, '')
      .replace(/\/index$/, '/')
      .replace(/\[(\w+)\]/g, (_, key: string) => parameters[key]!),
  )
  .map((address) => address + (carried[address] ?? ''))
  .sort();

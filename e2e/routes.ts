import fs from 'node:fs';
import path from 'node:path';

const folder = path.resolve(__dirname, '../src/routes');

/** Values for the parameters in the paths. */
const parameters: Record<string, string> = {
  id: '1001',
  slug: 'used-car-check',
  product: 'corner-6',
};

/** Query parameters without which these pages have nothing to load. */
const queries: Record<string, string> = {
  '/admin-page': '?path=/admin/users',
  '/edit-listing': '?id=1191',
  '/escrow': '?listing=1001',
  '/insights': '?id=1191',
  '/order': '?id=1001',
  '/promote': '?listing=1191',
  '/service-planning': '?tool=inspection',
  '/stay': '?listing=1046',
};

/** The account that may see a route: any other would only get a refusal. */
export function ownerOf(route: string): 'buyer' | 'seller' | 'staff' {
  if (/^\/(admin|activations)/.test(route)) return 'staff';
  return route.endsWith('=1191') ? 'seller' : 'buyer';
}

/** Every address of the app, read from the route files, so new screens are tested without being listed. */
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
  .map((address) => address + (queries[address] ?? ''))
  .sort();

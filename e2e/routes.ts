import fs from 'node:fs';
import path from 'node:path';

const folder = path.resolve(__dirname, '../src/routes');

/** Values for the parameters in the paths. */
const parameters: Record<string, string> = {
  id: '1001',
  slug: 'used-car-check',
  product: 'corner-6',
};

/** A listing of the seller's account. */
const SELLERS_LISTING = '1191';

/** Query parameters without which these pages have nothing to load. */
const queries: Record<string, string> = {
  '/admin-page': '?path=/admin/users',
  '/edit-listing': `?id=${SELLERS_LISTING}`,
  '/escrow': '?listing=1001',
  '/insights': `?id=${SELLERS_LISTING}`,
  '/order': '?id=1001',
  '/promote': `?listing=${SELLERS_LISTING}`,
  '/service-planning': '?tool=inspection',
  '/stay': '?listing=1046',
};

/** An account that may open the route. */
export function ownerOf(route: string): 'buyer' | 'seller' | 'staff' {
  if (/^\/(admin|activations)/.test(route)) return 'staff';
  return route.endsWith(`=${SELLERS_LISTING}`) ? 'seller' : 'buyer';
}

/** Every address of the app, read from the route files, so new screens are tested without being listed. */
export const routes: string[] = fs
  .readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !/_layout|^gallery/.test(file))
  .map(addressOf)
  .map((address) => address + (queries[address] ?? ''))
  .sort();

/** "(tabs)/seller/[id].tsx" → "/seller/1001" */
function addressOf(file: string): string {
  const name = file
    .split(path.sep)
    .join('/')
    .replace(/\.tsx$/, '');
  // Groups such as (tabs) aren't part of the address.
  const address = `/${name}`.replace(/\/\([^)]*\)/g, '').replace(/\/index$/, '/');
  return address.replace(/\[(\w+)\]/g, (_, key: string) => parameters[key]!);
}

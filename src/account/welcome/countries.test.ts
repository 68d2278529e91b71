/*
 * Checks the order of the country list, and that names, dial codes and Arabic digits find a
 * country.
 */
import { countries } from '@/locale/phones';
import { flagOf } from '@/platform/flag';

import { findCountries } from './countries';

const [egypt] = countries as [(typeof countries)[0]];
const foundIds = (search: string) => findCountries(egypt, search).map(({ id }) => id);

test('findCountries puts the current country first, then the others by name', () => {
  expect(foundIds('')).toHaveLength(countries.length);
  expect(foundIds('').slice(0, 3)).toEqual(['EG', 'ES', 'AU']);
  expect(flagOf('EG')).toBe('🇪🇬');
});

test.each([
  ['+966', ['SA']],
  ['٩٦٦', ['SA']],
  ['السعوديه', ['SA']],
  ['الامارات', ['AE']],
  [' UNITED ', ['AE', 'GB', 'US']],
  ['أطلانتس', []],
])('findCountries of "%s" is %j', (search, ids) => {
  // The found ids are sorted because findCountries orders by displayed name, while the expected
  // ids are in alphabetical order.
  expect(foundIds(search).sort()).toEqual(ids);
});

/*
 * Checks that removing one user leaves the other seller's rules and cart in place, and drops
 * extras and official entries whose offer or company doesn't exist.
 */
import { BUYER, exampleShop, NOW, OWNER } from '@/testing/shop';

import { removeCommerceUser } from './removeCommerceUser';

test('removeCommerceUser deletes everything that belongs to the user’s shop', () => {
  const rules = (seller: number) => ({
    key: `${seller}:`,
    seller,
    slots: [],
    branchGov: {},
    at: NOW,
  });
  const database = exampleShop({
    rules: [rules(OWNER), rules(BUYER)],
    meta: { sofa: { install: 0 }, gone: { install: 0 } },
    cart: { [OWNER]: {}, [BUYER]: {} },
    official: { gone: { company: 'gone', label: '', at: NOW, by: 7 } },
  });
  removeCommerceUser(database, BUYER);
  expect(database.commerce).toMatchObject({ rules: [rules(OWNER)], cart: { [OWNER]: {} } });
  expect(Object.keys(database.commerce?.meta ?? {})).toEqual(['sofa']);
  // toMatchObject ignores additional keys in an object, so the buyer's cart needs a check of its
  // own.
  expect(database.commerce?.cart).not.toHaveProperty(String(BUYER));
  expect(database.commerce?.official).toEqual({});
});

/*
 * Checks the rules for the official badge and for removing a user. Both tests build a small
 * database with exampleShop, call the rule directly and look at the commerce data that remains.
 */
import { BUYER, exampleShop, house, NOW, OWNER } from '@/testing/shop';

import { removeCommerceUser, setOfficial } from './accounts';

test('only a verified company gets the badge of an official store', () => {
  // The second company lacks verification, and the third has a name of one letter, below the
  // minimum of 2 for a label.
  const companies = [
    house,
    { ...house, id: 'new', verification: undefined },
    { ...house, id: 'x', name: 'X' },
  ];
  const database = exampleShop({}, { companies });
  const grant = (company: string, on = true) => setOfficial(database, company, on, '', 7, NOW);
  expect(() => grant('new')).toThrow('وثّق الشركة أولًا قبل منح شارة المتجر الرسمي.');
  expect(() => grant('x')).toThrow('اسم العلامة: من 2 إلى 80 حرف.');
  expect(() => grant('gone', false)).toThrow('المتجر غير موجود.');
  const badge = { company: 'house', label: 'House', at: NOW, by: 7 };
  expect(grant('house').commerce?.official).toEqual({ house: badge });
  expect(grant('house', false).commerce?.official).toEqual({});
});

test('removeCommerceUser deletes everything that belongs to the user’s shop', () => {
  const rules = (seller: number) => ({
    key: `${seller}:`,
    seller,
    slots: [],
    branchGov: {},
    at: NOW,
  });
  // The entries called "gone" match no offer or company in the shop, and the removal is expected
  // to clear them too.
  const database = exampleShop({
    rules: [rules(OWNER), rules(BUYER)],
    meta: { sofa: { install: 0 }, gone: { install: 0 } },
    cart: { [OWNER]: {}, [BUYER]: {} },
    official: { gone: { company: 'gone', label: '', at: NOW, by: 7 } },
  });
  removeCommerceUser(database, BUYER);
  expect(database.commerce).toMatchObject({ rules: [rules(OWNER)], cart: { [OWNER]: {} } });
  expect(Object.keys(database.commerce?.meta ?? {})).toEqual(['sofa']);
  // toMatchObject accepts extra keys in the cart, so the missing one needs its own check.
  expect(database.commerce?.cart).not.toHaveProperty(String(BUYER));
  expect(database.commerce?.official).toEqual({});
});

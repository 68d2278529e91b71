/*
 * Follows setOfficial through its refusals, then through granting and removing a badge on one
 * shared database.
 */
import { company, exampleShop, NOW } from '@/testing/shop';

import { setOfficial } from './officialStores';

test('only a verified company gets the badge of an official store', () => {
  // The second company lacks verification. The third keeps it, so its refusal comes from the
  // length of its name.
  const companies = [
    company,
    { ...company, id: 'new', verification: undefined },
    { ...company, id: 'x', name: 'X' },
  ];
  const database = exampleShop({}, { companies });
  const grant = (company: string, isOfficial = true) =>
    setOfficial(database, company, isOfficial, '', 7, NOW);
  expect(() => grant('new')).toThrow('وثّق الشركة أولًا قبل منح شارة المتجر الرسمي.');
  expect(() => grant('x')).toThrow('اسم العلامة: من 2 إلى 80 حرف.');
  // Even a removal needs an existing company, because the lookup comes first.
  expect(() => grant('gone', false)).toThrow('المتجر غير موجود.');
  const badge = { company: 'house', label: 'House', at: NOW, by: 7 };
  expect(grant('house').commerce?.official).toEqual({ house: badge });
  expect(grant('house', false).commerce?.official).toEqual({});
});

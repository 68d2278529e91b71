/*
 * Guards the tables behind the categories: their size, the form of their keys and names, unique
 * slugs, and references between tables. It also covers the lookup by slug, the field lists that
 * replace the built-in ones, and how free text is reduced to a known condition. The table checks
 * collect the offending rows and compare them with an empty list, so a failure prints the rows
 * themselves.
 */
import type { SpecField } from '@/core/wire/meta';

import { CAR_MAKES } from './carMakes';
import { applyAttrOverrides, catBySlug, CATEGORIES, categoryOf } from './categories';
import { CODE_CATEGORIES } from './codeCategories';
import { normalizeCondition, servicedApplies } from './condition';
import { SPEC_PROFILES } from './specProfiles';
import { subcategoryFields } from './subcategoryFields';

const subs = CATEGORIES.flatMap((category) => category.subs);
/**
 * Categories and subcategories share one list, so the uniqueness check below also catches a
 * subcategory with the slug of a category.
 */
const slugs = [...CATEGORIES.map((category) => category.slug), ...subs.map(([slug]) => slug)];

test('the tables of categories, fields and car models have all their rows', () => {
  // The exact counts reveal a row lost by accident; whoever adds or removes rows on purpose has to
  // change the number too.
  expect(CATEGORIES).toHaveLength(19);
  expect(subs).toHaveLength(316);
  expect(SPEC_PROFILES.flatMap((profile) => profile.fields)).toHaveLength(206);
  expect(Object.values(subcategoryFields).flat()).toHaveLength(127);
  expect(CAR_MAKES.flatMap((make) => make.models)).toHaveLength(227);
});

test('each row of the tables has a valid key and an Arabic name', () => {
  const fields = [
    ...CODE_CATEGORIES.flatMap(({ attrs }) => attrs),
    ...SPEC_PROFILES.flatMap((profile) => profile.fields),
    ...Object.values(subcategoryFields).flat(),
  ];
  const rows = [...subs, ...fields.map(({ key, label }) => [key, label] as const)];
  // A key may have only ASCII letters, digits, "_" and "-". A name needs just one Arabic letter,
  // so Latin words may stand beside it.
  expect(rows.filter(([key, name]) => !/^[\w-]+$/.test(key) || !/[ء-ي]/.test(name))).toEqual([]);
  expect(CAR_MAKES.flatMap(({ models }) => models.flat()).filter((name) => !name.trim())).toEqual(
    [],
  );
});

test('category slugs and names are unique, and the field tables use only existing slugs', () => {
  const names = subs.map(([, name]) => name);
  // Keeps each slug whose first position isn't its own, that is, the second and later copies.
  expect(slugs.filter((slug, index) => slugs.indexOf(slug) !== index)).toEqual([]);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
  const usedSlugs = [
    ...SPEC_PROFILES.flatMap((profile) => [...profile.cats, ...profile.subs]),
    ...Object.keys(subcategoryFields),
  ];
  expect(usedSlugs.filter((slug) => !slugs.includes(slug))).toEqual([]);
});

test('only categories that allow discounts have the field for the old price', () => {
  expect(catBySlug('mobiles')?.attrs.at(-1)?.key).toBe('oldPrice');
  expect(catBySlug('business-industry')?.attrs.map((field) => field.key)).toEqual([
    'condition',
    'serviced',
    'brand',
  ]);
});

test('categoryOf finds the category of a subcategory, catBySlug only categories', () => {
  expect(catBySlug('cars-sale')).toBeUndefined();
  expect(categoryOf('cars-sale')?.slug).toBe('cars');
});

test('applyAttrOverrides uses the field lists that the server sent, and keeps the others', () => {
  const list: SpecField[] = [{ key: 'color', label: 'اللون', type: 'text' }];
  // An empty list is a real override and leaves `cars` without fields, an unknown slug does no
  // harm, and the second call without lists undoes nothing. Nothing here resets the overrides, so
  // tests that need the built-in fields of `cars` or `fashion` belong above this one.
  applyAttrOverrides({ cars: [], fashion: list, nowhere: list });
  applyAttrOverrides({});
  expect(catBySlug('cars')?.attrs).toEqual([]);
  expect(catBySlug('fashion')?.attrs).toBe(list);
  expect(catBySlug('mobiles')?.attrs).toHaveLength(6);
  expect(CODE_CATEGORIES[0]?.attrs).toHaveLength(6);
});

// Many rows hold a word that would mislead a plain search: "شبه جديد" and "Like new" contain "new"
// but mean used, "unused" contains "used" but means new, and "لا يحتاج صيانة" denies the need for
// repair. Unknown texts such as "renew" come back unchanged.
test.each([
  [' جديد ', 'جديد'],
  ['كسر الزيرو', 'كسر زيرو'],
  ['Open-Box, used once', 'كسر زيرو'],
  ['مستعمل يحتاج صيانة', 'يحتاج صيانة'],
  ['يحتاج الى صيانة', 'يحتاج صيانة'],
  ['شبه جديد', 'مستعمل'],
  ['مستعمل لا يحتاج صيانة', 'مستعمل'],
  ['Like new', 'مستعمل'],
  ['Refurbished', 'مستعمل'],
  ['unused', 'جديد'],
  ['غير مستعمل', 'جديد'],
  ['Brand New', 'جديد'],
  ['renew', 'renew'],
  ['ممتاز', 'ممتاز'],
  [undefined, ''],
])('normalizeCondition of %j is %j', (text, condition) => {
  expect(normalizeCondition(text)).toBe(condition);
});

// An unknown condition such as "ممتاز" counts as well, so the result doesn't depend on the list of
// known conditions.
test('servicedApplies is true for every condition except "new" and none', () => {
  expect(['', 'new', 'كسر زيرو', 'used', 'ممتاز'].map(servicedApplies)).toEqual([
    false,
    false,
    true,
    true,
    true,
  ]);
});

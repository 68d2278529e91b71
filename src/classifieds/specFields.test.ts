/*
 * Checks the order and the labels of the fields that `fieldsForSub` merges from the category, the
 * subcategory and the sector. The helpers start from a slug's real category, so the expected lists
 * depend on all three tables and can change when one of them does.
 */
import type { SpecField } from '@/core/wire/meta';
import { setLanguage } from '@/locale/language';
import { translate } from '@/locale/translate';

import { categoryOf } from './categories';
import { fieldsForSub } from './specFields';

const fieldsOf = (slug: string) => fieldsForSub(categoryOf(slug)?.attrs ?? [], slug);
const keysOf = (slug: string) => fieldsOf(slug).map((field) => field.key);
const labelIn = (slug: string, key: string) =>
  fieldsOf(slug).find((field) => field.key === key)?.label;

describe('fieldsForSub', () => {
  test('the fields of boats are in their usual order, without a gearbox and with the labels for marine equipment', () => {
    // `km`, `transmission` and `fuel` are dropped, the subcategory's `lengthMeters` and `boatType`
    // follow the category's fields, and the sector adds the rest from `modelNumber` on.
    expect(keysOf('boats')).toEqual([
      'brand',
      'year',
      'color',
      'lengthMeters',
      'boatType',
      'modelNumber',
      'serviceHistory',
      'defects',
      'accidents',
      'engineHp',
      'operatingHours',
      'hullMaterial',
      'registration',
    ]);
    expect(labelIn('boats', 'boatType')).toBe('نوع القارب أو المحرك');
    expect(labelIn('boats', 'serviceHistory')).toBe('الصيانة والمعاينة المعلنة');
  });

  test('a field of computers keeps its position when the sector gives it another label', () => {
    const keys = keysOf('computers');
    // The sector lists `gpu` between these two, so this position can only come from the
    // subcategory's own lines.
    expect(keys.indexOf('ramGb')).toBe(keys.indexOf('cpu') + 1);
    expect(keys.indexOf('ramGb')).toBeLessThan(keys.indexOf('modelNumber'));
    expect(labelIn('computers', 'ramGb')).toBe('الذاكرة');
  });

  test.each([
    ['pet-supplies', ['species', 'diet', 'healthRecord', 'careNeeds']],
    ['cars', ['brand', 'year', 'km', 'transmission', 'fuel', 'color']],
  ])('the fields of %s begin with %j', (slug, keys) => {
    expect(keysOf(slug).slice(0, keys.length)).toEqual(keys);
  });

  test('rentals have no sale type, and land has no rooms', () => {
    expect(keysOf('apartments-rent')).not.toContain('saleType');
    expect(keysOf('lands')).toContain('saleType');
    expect(keysOf('lands')).not.toContain('rooms');
  });

  test('the same Arabic label is "Storage" for phones and "Size" for homes in English', () => {
    setLanguage('en');
    const labels = [labelIn('phones', 'storage'), labelIn('villas', 'area')].map(String);
    expect(labels.map(translate)).toEqual(['Storage', 'Size']);
    // Sets the language back for later tests and lets the next line check the Arabic label.
    setLanguage('ar');
    expect(labelIn('phones', 'storage')).toBe('المساحة');
  });

  test('an unknown slug, such as "constructor", adds no fields', () => {
    const fields = [{ key: 'a', label: 'أ', type: 'text' }] as SpecField[];
    expect(fieldsForSub(fields, '')).toEqual(fields);
    // Plain objects inherit `constructor`, so a lookup without an own-key check would find a
    // function here instead of a list of fields.
    expect(fieldsForSub(fields, 'constructor')).toEqual(fields);
  });
});

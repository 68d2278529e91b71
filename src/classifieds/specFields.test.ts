import type { SpecField } from '@/core/wire/meta';
import { settleLanguage } from '@/locale/language';
import { translate } from '@/locale/translate';

import { categoryOf } from './categories';
import { fieldsForSub } from './specFields';

const fieldsOf = (slug: string) => fieldsForSub(categoryOf(slug)?.attrs ?? [], slug);
const keysOf = (slug: string) => fieldsOf(slug).map((field) => field.key);
const labelIn = (slug: string, key: string) =>
  fieldsOf(slug).find((field) => field.key === key)?.label;

describe('the fields of a subcategory', () => {
  test('boats: no gearbox, and the marine words where the general ones stood', () => {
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

  test('computers: the sector renames a field without moving it', () => {
    const keys = keysOf('computers');
    expect(keys.indexOf('ramGb')).toBe(keys.indexOf('cpu') + 1);
    expect(keys.indexOf('ramGb')).toBeLessThan(keys.indexOf('modelNumber'));
    expect(labelIn('computers', 'ramGb')).toBe('الذاكرة');
  });

  test.each([
    ['pet-supplies', ['species', 'diet', 'healthRecord', 'careNeeds']],
    ['cars', ['brand', 'year', 'km', 'transmission', 'fuel', 'color']],
  ])('%s begins with %j', (slug, keys) => {
    expect(keysOf(slug).slice(0, keys.length)).toEqual(keys);
  });

  test('what makes no sense is not asked', () => {
    expect(keysOf('apartments-rent')).not.toContain('saleType');
    expect(keysOf('lands')).toContain('saleType');
    expect(keysOf('lands')).not.toContain('rooms');
  });

  test('in English a phone has storage and a home a size', () => {
    settleLanguage('en');
    const labels = [labelIn('phones', 'storage'), labelIn('villas', 'area')].map(String);
    expect(labels.map(translate)).toEqual(['Storage', 'Size']);
    settleLanguage('ar');
    expect(labelIn('phones', 'storage')).toBe('المساحة');
  });

  test('an unknown slug, even a word every object knows, changes nothing', () => {
    const own = [{ key: 'a', label: 'أ', type: 'text' }] as SpecField[];
    expect(fieldsForSub(own, '')).toEqual(own);
    expect(fieldsForSub(own, 'constructor')).toEqual(own);
  });
});

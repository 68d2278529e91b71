/*
 * Covers the rules for spec answers: which fields are shown, how related answers are brought into
 * line, which required field is missing, and which values are accepted or refused. The first tests
 * use the real fields of the phone category, because the rules on maintenance depend on its keys.
 * The validation tests define their own small fields, so changes to the categories don't affect
 * them.
 */
import { categoryOf } from '@/classifieds/categories';
import { fieldsForSub } from '@/classifieds/specFields';
import type { SpecField } from '@/core/wire/meta';

import {
  missingRequiredSpec,
  normalizeSpecValues,
  specFieldVisible,
  validateListingSpecs,
} from './specRules';

const fieldsOf = (slug: string) => fieldsForSub(categoryOf(slug)?.attrs ?? [], slug);

describe('past maintenance of a phone', () => {
  const fields = fieldsOf('phones');
  const shownKeys = (values: object) =>
    fields
      .filter((field) => ['serviced', 'repairHistory'].includes(field.key))
      .filter((field) => specFieldVisible(field, { ...values }, fields))
      .map((field) => field.key);

  test('is only asked of used phones, and its details only if there was any', () => {
    // Without a condition the item isn't known to be used, so neither question appears.
    expect(shownKeys({})).toEqual([]);
    expect(shownKeys({ condition: 'جديد', serviced: 'تمت صيانة سابقة' })).toEqual([]);
    expect(shownKeys({ condition: 'مستعمل' })).toEqual(['serviced']);
    expect(shownKeys({ condition: 'مستعمل', serviced: 'تمت صيانة سابقة' })).toHaveLength(2);
  });

  test('changes with the answers that it depends on', () => {
    // An answer about repairs implies earlier maintenance, so the missing answer is filled in. The
    // condition is also translated to the wording of the form.
    expect(normalizeSpecValues({ condition: 'used', repairHistory: 'شاشة' }, fields)).toEqual({
      condition: 'مستعمل',
      repairHistory: 'شاشة',
      serviced: 'تمت صيانة سابقة',
    });
    const changedToNew = { condition: 'جديد', serviced: 'تمت صيانة سابقة', repairHistory: 'شاشة' };
    expect(normalizeSpecValues(changedToNew, fields)).not.toHaveProperty('serviced');
    // With a new item the maintenance answer goes first. The repairs then have nothing to support
    // them and are removed as well.
    expect(validateListingSpecs(changedToNew, fields)).toEqual({ condition: 'جديد' });
  });
});

test('missingRequiredSpec ignores hidden fields and those that were empty before', () => {
  // Making every field required leaves visibility and the earlier values as the only reasons to
  // skip an empty one.
  const fields = fieldsOf('phones').map((field) => ({ ...field, required: true }));
  const filledValues = Object.fromEntries(fields.map((field) => [field.key, 'x']));
  const missing = (values: object, previous?: object) =>
    missingRequiredSpec(
      fields,
      { ...filledValues, ...values },
      previous && { ...filledValues, ...previous },
    )?.key;
  expect(missing({ brand: ' ' })).toBe('brand');
  // A field that was already empty before the edit doesn't block saving, so old listings stay
  // editable.
  expect(missing({ brand: '' }, { brand: '' })).toBeUndefined();
  expect(missing({ condition: 'جديد', serviced: '' })).toBeUndefined();
  expect(missing({ condition: 'مستعمل', serviced: '' })).toBe('serviced');
});

describe('validateListingSpecs', () => {
  const fields: SpecField[] = [
    { key: 'area', label: 'المساحة', type: 'number' },
    { key: 'weightKg', label: 'الوزن', type: 'number' },
    { key: 'year', label: 'سنة الصنع', type: 'number' },
    { key: 'battery', label: 'صحة البطارية', type: 'number' },
    { key: 'fuel', label: 'الوقود', type: 'select', options: ['بنزين', 'سولار'] },
    { key: 'expiryDate', label: 'الانتهاء', type: 'text' },
  ];
  // Repeats the limit in checkedNumber, two years ahead of today, so the rows on either side of it
  // stay right as years pass.
  const lastYear = new Date().getFullYear() + 2;

  // Numbers come back as plain text in ASCII digits, not reformatted: a year ending in ".0" keeps
  // it. One billion is the largest number allowed, and a key without a field, such as `_street`,
  // is just trimmed.
  test.each([
    ['area', '١٢٫٥', '12.5'],
    ['area', 1000000000, '1000000000'],
    ['area', '  ', ''],
    ['weightKg', '1.375', '1.375'],
    ['year', `${lastYear}.0`, `${lastYear}.0`],
    ['battery', '100', '100'],
    ['fuel', ' بنزين ', 'بنزين'],
    ['expiryDate', '2028-02-29', '2028-02-29'],
    ['_street', ' شارع النيل ', 'شارع النيل'],
  ])('reads the %s %j as %j', (key, input, value) => {
    expect(validateListingSpecs({ [key]: input }, fields)).toEqual({ [key]: value });
  });

  // The area 1.200 fits the digit pattern, so its refusal rests on readAmount; weights go through
  // readDecimal, which is why 1.375 passes above. Null and overlong texts are refused before any
  // field is looked up.
  test.each([
    ['area', '1,200', 'أدخل رقمًا صالحًا لحقل المساحة، مثل 1500 أو 12.50.'],
    ['area', '1.200', 'أدخل رقمًا صالحًا لحقل المساحة، مثل 1500 أو 12.50.'],
    ['area', '-5', 'أدخل رقمًا صالحًا لحقل المساحة، مثل 1500 أو 12.50.'],
    ['area', '1٫2٫3', 'أدخل رقمًا صالحًا لحقل المساحة، مثل 1500 أو 12.50.'],
    ['area', '1000000001', 'أدخل رقمًا صالحًا لحقل المساحة، مثل 1500 أو 12.50.'],
    ['year', '1799', 'سنة الصنع غير صالحة.'],
    ['year', String(lastYear + 1), 'سنة الصنع غير صالحة.'],
    ['battery', '101', 'صحة البطارية من 0 إلى 100.'],
    ['fuel', 'ماء', 'اختر قيمة صحيحة لحقل الوقود.'],
    ['expiryDate', '2027-02-30', 'تاريخ انتهاء المنتج غير صالح.'],
    ['area', null, 'خصائص الإعلان غير صالحة.'],
    ['note', 'x'.repeat(501), 'خصائص الإعلان غير صالحة.'],
  ])('refuses the %s %j', (key, input, sentence) => {
    expect(() => validateListingSpecs({ [key]: input }, fields)).toThrow(sentence);
  });

  test('a choice that the edited listing already has may stay', () => {
    // The choice isn't among the options and passes only because the earlier listing had it. The
    // trailing space there shows that the old value is trimmed before comparing.
    expect(validateListingSpecs({ fuel: 'غاز' }, fields, { fuel: 'غاز ' })).toEqual({
      fuel: 'غاز',
    });
  });
});

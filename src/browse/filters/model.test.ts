/*
 * Checks the messages for invalid filters and how successive edits of spec filters build on each
 * other.
 */
import type { SearchQuery } from '../query';
import { editSpec, filterProblem } from './model';

// The blank trim value is a non-empty string, so `editSpec` keeps it and the parser has to refuse
// it. The last row passes: a minimum needs no maximum, and the radius has a centre.
test.each<[string, SearchQuery]>([
  ['الحد الأدنى للسعر أكبر من الحد الأعلى.', { min: 500, max: 100 }],
  ['اختر مدينة أو استخدم موقعك الحالي لتحديد مركز نطاق البحث.', { radius: 10 }],
  ['قيمة المواصفات غير صالحة.', editSpec({ cat: 'cars-sale' }, 'trim', { value: '  ' })],
  ['راجع الحد الأدنى والأعلى.', editSpec({ cat: 'cars-sale' }, 'year', { min: 2020, max: 2010 })],
  ['', { min: 500, lat: 30, lng: 31, radius: 10 }],
])('filterProblem is "%s" for %j', (problem, query) => expect(filterProblem(query)).toBe(problem));

test('editSpec removes a filter without value and bounds, and the model when the make changes', () => {
  let query = editSpec({ cat: 'cars-sale' }, 'brand', { value: 'تويوتا' });
  query = editSpec(query, 'year', { min: 2015 });
  query = editSpec(query, 'year', { max: 2020 });
  query = editSpec(query, 'model', { value: 'كورولا' });
  expect(query.specs).toEqual([
    { key: 'brand', value: 'تويوتا' },
    { key: 'year', min: 2015, max: 2020 },
    { key: 'model', value: 'كورولا' },
  ]);
  // A new make drops the model, and its own entry moves behind the year.
  query = editSpec(query, 'brand', { value: 'كيا' });
  expect(query.specs?.map(({ key }) => key)).toEqual(['year', 'brand']);
  // Clearing only the minimum leaves 2020 as a bound, so the year's entry goes with the second
  // edit.
  query = editSpec(editSpec(query, 'year', { min: undefined }), 'year', { max: undefined });
  expect(editSpec(query, 'brand', { value: '' })).toEqual({ cat: 'cars-sale' });
});

/*
 * Checks the Arabic and English noun forms from `counted` and `countedAfterPreposition`, which
 * both read one shared language setting.
 */
import { counted, countedAfterPreposition } from './counted';
import { setLanguage } from './language';

// The language outlasts a test, so without this reset the switch to English below would carry
// over.
afterEach(() => setLanguage('ar'));

// The last two digits choose the form: 1203 leaves 3, so the plural; 102 leaves 2, but only 2
// itself takes the dual.
test.each([
  [0, '0 إعلان', '0 نتيجة جديدة'],
  [1, 'إعلان واحد', 'نتيجة جديدة واحدة'],
  [2, 'إعلانان', 'نتيجتان جديدتان'],
  [3, '3 إعلانات', '3 نتائج جديدة'],
  [10, '10 إعلانات', '10 نتائج جديدة'],
  [11, '11 إعلانًا', '11 نتيجة جديدة'],
  [99, '99 إعلانًا', '99 نتيجة جديدة'],
  [100, '100 إعلان', '100 نتيجة جديدة'],
  [102, '102 إعلان', '102 نتيجة جديدة'],
  [1203, '1,203 إعلانات', '1,203 نتائج جديدة'],
  [1211, '1,211 إعلانًا', '1,211 نتيجة جديدة'],
])('in Arabic, counted(%d) is "%s" or "%s"', (count, listings, results) => {
  expect([counted(count, 'إعلان'), counted(count, 'نتيجة جديدة')]).toEqual([listings, results]);
});

test('countedAfterPreposition has the forms for one and two that follow a preposition', () => {
  const days = [1, 2, 3, 30].map((count) => countedAfterPreposition(count, 'يوم'));
  expect(days).toEqual(['يوم', 'يومين', '3 أيام', '30 يومًا']);
  // "آخر" stays bare while its noun takes "ًا".
  expect(counted(12, 'إشعار آخر')).toBe('12 إشعارًا آخر');
});

test('`counted` has the English singular for one only', () => {
  setLanguage('en');
  const countries = [1, 2, 1500].map((count) => counted(count, 'دولة'));
  expect(countries).toEqual(['1 country', '2 countries', '1,500 countries']);
});

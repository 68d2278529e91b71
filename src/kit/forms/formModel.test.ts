/*
 * Checks how `readForm` turns typed entries into values or error messages, and that `entriesOf` is
 * its inverse. The tables run one field at a time through `readOne`; the last two tests use
 * several fields, because they depend on other entries or cover many kinds at once.
 */
import { entriesOf, readForm, type Entries, type FieldKind } from './formModel';

const readOne = (kind: FieldKind, entry: unknown, limits = {}) =>
  readForm([{ key: 'it', label: '', kind, ...limits }], { it: entry });

// Money is typed in pounds and returned as whole piastres: "0.125" is 12.5 piastres and becomes
// 13, and "19.99" has to give exactly 1999 although 19.99 * 100 falls just below that in floating
// point. The choices 0 and false count as values, not as blanks.
test.each<[FieldKind, unknown, unknown]>([
  ['text', '  شقة  ', 'شقة'],
  ['phone', '٠١٠٠', '0100'],
  ['whole', '١٬٢٠٠', 1200],
  ['whole', '', null],
  ['decimal', '٢٫٥', 2.5],
  ['money', '0.125', 13],
  ['amount', '12.50', 12.5],
  ['decimal', '30.044', 30.044],
  ['money', '19.99', 1999],
  ['date', '٢٠٢٨-٠٢-٢٩', '2028-02-29'],
  ['choice', 0, 0],
  ['choice', false, false],
  ['password', ' سر ', ' سر '],
  ['code', '٠١٢٣٤٥', '012345'],
  ['factor', ' k٧-٩۲ ', 'k7-92'],
  ['list', 'نجارة، دهان ,, ', ['نجارة', 'دهان']],
  ['rows', 'فرع المعادي، شارع 9\n\nفرع طنطا', ['فرع المعادي، شارع 9', 'فرع طنطا']],
  ['money', '١٠،٠٠٠', 1000000],
  ['toggle', undefined, false],
])('readForm reads the %s field "%s" as %p', (kind, entry, value) => {
  expect(readOne(kind, entry)).toEqual({ record: { it: value }, faults: {} });
});

// Limits apply to the typed unit: "0.5" is read as 50 piastres, then compared as 0.5 with the
// minimum of 1.
test.each<[FieldKind, unknown, object]>([
  ['text', '   ', { required: true }],
  ['money', '', { required: true }],
  ['choice', null, { required: true }],
  ['toggle', false, { required: true }],
  ['list', ' ، ', { required: true }],
  ['money', '2,5', {}],
  // This could mean 8,500 or 8.5.
  ['money', '8.500', {}],
  ['amount', '٨٥٫٠٠٠', {}],
  ['whole', '900', { check: (price: number) => (price < 900 ? undefined : 'أعلى من السعر') }],
  ['whole', '2.5', {}],
  ['decimal', 'عشرة', {}],
  ['money', '0.5', { min: 1 }],
  ['whole', '21', { max: 20 }],
  ['date', '2027-02-29', {}],
  ['moment', '2028-01-05T25:00', {}],
  ['moment', '2028-01-05', {}],
])('readForm refuses the %s field "%s" with the options %p', (kind, entry, limits) => {
  // A refused field is left out of the record altogether.
  const { record, faults } = readOne(kind, entry, limits);
  expect(record).toEqual({});
  expect(faults.it).toBeTruthy();
});

test.each([
  [{ min: 1, max: 20 }, '21', 'اكتب رقمًا من 1 إلى 20.'],
  [{ min: -90, max: 90 }, '-91', 'اكتب رقمًا من -90 إلى 90.'],
  [{ min: 2 }, '1', 'اكتب رقمًا لا يقل عن 2.'],
  [{ max: 20 }, '21', 'اكتب رقمًا لا يزيد على 20.'],
])('a field with the limits %p refuses "%s" with its limits', (limits, entry, fault) => {
  // The message wraps its numbers in invisible direction marks, which are removed before
  // comparing.
  expect(readOne('decimal', entry, limits).faults.it?.replace(/[\u2066\u2069]/g, '')).toBe(fault);
});

test('readForm neither requires nor returns a field that `when` hides', () => {
  const fields = [
    { key: 'country', label: '', kind: 'choice' },
    { key: 'region', label: '', required: true, when: ({ country }: Entries) => country !== 'EG' },
  ] as const;
  // The region is filled in but hidden, so its text is dropped and the record gets a blank "".
  const entries = { country: 'EG', region: 'الرياض' };
  expect(readForm(fields, entries)).toEqual({ record: { country: 'EG', region: '' }, faults: {} });
  expect(readForm(fields, { country: 'SA' }).faults.region).toBeTruthy();
});

test('entriesOf and readForm together return an unchanged record', () => {
  const fields = (
    ['money', 'moment', 'date', 'toggle', 'choice', 'lines', 'whole', 'list', 'rows'] as const
  ).map((kind) => ({ key: kind, label: '', kind }));
  // The comma in the second row must survive, since rows are split only at line breaks. 1999
  // passes through the entry "19.99", and null through "".
  const record = {
    money: 1999,
    moment: '2028-07-05T18:30:00.000Z',
    date: '2028-07-05',
    toggle: true,
    choice: 7,
    lines: 'سطر\nسطر',
    whole: null,
    list: ['عربي', 'English'],
    rows: ['أ', 'ب، ج'],
  };
  expect(readForm(fields, entriesOf(fields, record)).record).toEqual(record);
});

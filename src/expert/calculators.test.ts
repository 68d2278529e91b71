/*
 * Checks the sector tables, the calculators and the input readers with fixed examples. The first
 * tests guard the tables as a whole: sizes, Arabic wording, unique ids and keys. The table-driven
 * tests then pass typed values through `calculateExpert`, `readNumber` and `expertValues`. Invalid
 * values lead to a hint in the calculators, but to an exception in the two input readers.
 */
import { calculateExpert, totalCandidate, type TypedValues } from './calculators';
import { expertValues, readNumber } from './input';
import { EXPERT_SECTORS, sectorFor } from './sectors';

test('EXPERT_SECTORS has 24 sectors with all their fields, checks and links', () => {
  const collect = <T>(pick: (sector: (typeof EXPERT_SECTORS)[number]) => readonly T[]) =>
    EXPERT_SECTORS.flatMap(pick);
  // The totals are exact, so adding or removing a sector, field, check or link means updating the
  // number here.
  expect(EXPERT_SECTORS).toHaveLength(24);
  expect(collect(({ fields }) => fields)).toHaveLength(144);
  expect(collect(({ checks }) => checks)).toHaveLength(118);
  expect(collect(({ links }) => links)).toHaveLength(32);
  expect(EXPERT_SECTORS.filter(({ stages }) => stages.length !== 6)).toEqual([]);
});

test('all texts of EXPERT_SECTORS are Arabic, and ids and keys are unique', () => {
  // Returns the later copies of a name: in a, b, a the last item has index 2 but is first found at
  // 0, so the result is one "a".
  const repeated = (names: readonly string[]) =>
    names.filter((name, index) => names.indexOf(name) < index);
  expect(repeated(EXPERT_SECTORS.map(({ id }) => id))).toEqual([]);
  for (const { fields, checks, links } of EXPERT_SECTORS) {
    const words = [...fields, ...links].map(({ label }) => label).concat(checks);
    // One Arabic letter is enough, so a label that also contains Latin letters or digits passes.
    expect(words.filter((text) => !/[ء-ي]/.test(text))).toEqual([]);
    // Keys are compared within one sector, so two sectors may use the same key.
    expect(repeated(fields.map(({ key }) => key))).toEqual([]);
  }
});

test('sectorFor finds a sector by its id', () => {
  // An unknown id gives undefined, not an error. The next check also fixes the position of the
  // field in its sector.
  expect(sectorFor('Jobs')).toBeUndefined();
  expect(sectorFor('mobiles')?.fields[3]).toEqual({
    key: 'lock',
    label: 'قفل الشبكة',
    options: ['غير معلوم', 'مفتوح', 'مقفل'],
  });
});

/**
 * The piece is exactly as large as the space on each side, which tests that equal sizes count as
 * fitting.
 */
const piece = { width: '90', depth: '60', height: '80' };
const space = { spaceWidth: '90', spaceDepth: '60', spaceHeight: '80' };
/**
 * 1200 × 1.5 gives 1,800 a year. Over 2.5 years that is 4,500, and with the price of 9,000 it
 * makes 13,500.
 */
const energy = { annualKwh: '1200', tariff: '1.5' };

// Each row holds a sector, typed values, a price and the beginnings of the expected lines. A
// negative shipping cost counts as 0, so in the retail row only the fees remain and are rounded to
// 1,234.57.
test.each<[string, TypedValues, number | undefined, string[]]>([
  ['appliances', energy, 9000, ['تكلفة تشغيل سنوية تقديرية: 1,800', 'الحساب']],
  [
    'appliances',
    { ...energy, years: '2.5' },
    9000,
    ['تكلفة', 'التشغيل خلال 2.5 سنة: 4,500', 'الشراء والتشغيل: 13,500', 'الحساب'],
  ],
  ['appliances', { ...energy, tariff: '-1' }, 9000, ['أدخل الاستهلاك']],
  ['furniture', { ...piece, ...space }, undefined, ['الأبعاد المدخلة تقع داخل', 'هذا فحص']],
  // The furniture would fit if it were turned.
  [
    'furniture',
    { ...piece, ...space, spaceWidth: '60', spaceDepth: '90' },
    undefined,
    ['القطعة تتجاوز', 'هذا'],
  ],
  ['furniture', { ...piece, ...space, height: '0' }, undefined, ['أدخل أبعاد']],
  [
    'parts',
    { requiredOem: 'ab-12 34', offeredOem: 'AB1234' },
    undefined,
    ['رقما OEM المدخلان متطابقان.', 'المطابقة'],
  ],
  [
    'parts',
    { requiredOem: 'ab-12', offeredOem: 'AB13' },
    undefined,
    ['رقما OEM مختلفان.', 'المطابقة'],
  ],
  ['grocery', { quantity: '0.5', unit: 'كجم' }, 30, ['سعر الوحدة: 60 لكل كجم']],
  ['grocery', { quantity: '0', unit: 'كجم' }, 30, ['أدخل السعر وحجم']],
  [
    'retail',
    { shipping: '-5', fees: '1234.567' },
    0,
    ['السعر مع الشحن والرسوم المدخلة: 1,234.57', 'أي رسم'],
  ],
  ['retail', { shipping: '5' }, undefined, ['أدخل السعر لحساب']],
  ['cars', {}, 5, []],
  ['nothing', {}, 5, []],
])(
  'calculateExpert for the sector %s, with %j and the price %s, returns lines that begin with %j',
  (sector, values, price, lines) => {
    // The number of lines must match exactly, but each needs only the given beginning. The
    // beginnings become regular expressions, so a special character in a new row would need
    // escaping.
    expect(calculateExpert(sector, values, price)).toEqual(
      lines.map((line) => expect.stringMatching(new RegExp(`^${line}`))),
    );
  },
);

// A price of 0 is a known price and gives 0, whereas shipping alone gives no total.
test('totalCandidate needs a price, and nothing else', () => {
  expect(totalCandidate({ price: 0 })).toBe(0);
  expect(totalCandidate({ price: 5, fees: 2 })).toBe(7);
  expect(totalCandidate({ shipping: 3 })).toBeUndefined();
});

// An empty string and null mean "no value", but a string of spaces is refused. The upper limit of
// 1e12 is itself allowed.
test.each([
  [' 12 ', 12],
  ['', undefined],
  [null, undefined],
  [1e12, 1e12],
  [1e12 + 1, 'refused'],
  ['   ', 'refused'],
  [-1, 'refused'],
  [true, 'refused'],
])('readNumber of %j is %s', (value, number) => {
  if (number === 'refused') expect(() => readNumber(value)).toThrow('أدخل رقمًا');
  else expect(readNumber(value)).toBe(number);
});

// The third column is either the cleaned values or, as a string, the error message. Texts are
// trimmed and the unknown key `wings` is dropped. "2027-02-30" has the right form but is no real
// day, and "toString" must not be found as an inherited object property.
test.each<[string, unknown, object | string]>([
  [
    'mobiles',
    { model: ' A5 ', storage: '  ', battery: '100', wings: '2' },
    { model: 'A5', storage: '', battery: '100' },
  ],
  ['mobiles', { battery: '100.5' }, 'النسبة لا تتجاوز 100.'],
  ['mobiles', { storage: 128 }, 'أدخل نصًا صحيحًا.'],
  ['mobiles', { storage: 'كبير' }, 'أدخل رقمًا صالحًا غير سالب.'],
  ['mobiles', { lock: ' مفتوح ' }, { lock: 'مفتوح' }],
  ['mobiles', { lock: 'مكسور' }, 'اختر قيمة من القائمة.'],
  ['property', { handover: '2027-02-28' }, { handover: '2027-02-28' }],
  ['property', { handover: '2027-02-30' }, 'أدخل تاريخًا صحيحًا YYYY-MM-DD.'],
  ['property', { handover: ' ' }, 'أدخل تاريخًا صحيحًا YYYY-MM-DD.'],
  ['property', { documents: 'س'.repeat(501) }, 'النص أطول من الحد المسموح.'],
  ['property', [], 'راجع المواصفات.'],
  ['toString', {}, 'التخصص غير موجود.'],
])('expertValues of %s turns %j into %j', (sector, values, result) => {
  if (typeof result === 'string') expect(() => expertValues(sector, values)).toThrow(result);
  else expect(expertValues(sector, values)).toEqual(result);
});

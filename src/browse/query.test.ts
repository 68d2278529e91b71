/*
 * Tests how search queries from outside are cleaned, counted and compacted, and how filters on a
 * category's specs are parsed and matched. Unusable search keys are expected to be dropped
 * quietly, while `parseSpecFilters` throws a sentence for the user. The tables pair an input with
 * its expected result.
 */
import {
  activeFilterCount,
  compactSearch,
  hasLocation,
  isSearchActive,
  parseSavedQuery,
  sanitizeListParams,
  withoutLocation,
  type SearchQuery,
} from './query';
import { matchesSpecs, parseSpecFilters, searchFields } from './specFilters';

/**
 * Spec filters arrive as JSON text, so the inputs are built that way.
 */
const specs = (...entries: unknown[]) => JSON.stringify(entries);
const used = { key: 'condition', value: 'مستعمل' };

// Null is expected just for input that is no plain object; otherwise a bad key goes and the others
// stay. Texts over their limit are dropped, not cut, and are measured before trimming: 199 letters
// and two blanks make 201. Areas lose blanks and duplicates before the limit of five applies.
test.each<[string, unknown, SearchQuery | null]>([
  ['a list', [], null],
  ['a text', 'q=1', null],
  ['an object of a class', new Date(), null],
  ['nothing', {}, {}],
  ['texts, trimmed and within their length', { q: ' ايفون ', cat: 'x'.repeat(81) }, { q: 'ايفون' }],
  ['a text too long only for its blanks', { q: ` ${'x'.repeat(199)} ` }, {}],
  [
    'numbers as texts',
    { page: '2', seller: '7', rooms: '3.5', min: 'abc' },
    { page: 2, seller: 7 },
  ],
  ['numbers out of bounds', { page: 1001, radius: 0.5, minRating: 6, max: Infinity }, {}],
  ['blanks, which are no number', { rooms: ' ', lat: ' ', lng: ' ' }, {}],
  ['half a position', { lat: 91, lng: 30 }, {}],
  [
    'switches',
    { verified: '1', featured: true, free: '1', swap: true },
    { featured: true, free: 1, swap: 1 },
  ],
  [
    'choices',
    { days: '7', sort: 'new', delivery: 'seller', country: 'SA' },
    { days: 7, delivery: 'seller', country: 'SA' },
  ],
  ['areas', { areas: '5| 5 |7||9|11|13|15' }, { areas: '5|7|9|11|13' }],
  [
    'keys that are not part of a search',
    { label: 'البيت', src: 'gps', count: 1, recovery: 'x' },
    {},
  ],
  [
    'specs of the category',
    { cat: 'mobiles', specs: specs(used) },
    { cat: 'mobiles', specs: [used] },
  ],
  ['specs without their category', { q: 'x', specs: specs(used) }, { q: 'x' }],
  ['specs that restrict nothing', { specs: '[]' }, { specs: [] }],
])('sanitizeListParams with %s: %j becomes %j', (_name, input, query) =>
  expect(sanitizeListParams(input)).toEqual(query),
);

test('parseSavedQuery is null for text that is too long or no query', () => {
  // The opening part has 8 characters and the closing brace 1, so the text is exactly 6000 long.
  // One more blank makes it too long.
  const longest = `{"q":"a"${' '.repeat(6000 - 9)}}`;
  expect(parseSavedQuery(longest)).toEqual({ q: 'a' });
  for (const bad of [`${longest} `, '[]', '{', undefined]) expect(parseSavedQuery(bad)).toBeNull();
});

// A price range counts as one filter, and a category with three specs as four. A text to search
// for isn't a filter, but it makes the search active.
test.each<[SearchQuery, number, boolean]>([
  [{ min: 0, max: 0 }, 0, false],
  [{ min: 5, max: 9 }, 1, true],
  [{ cat: 'cars', specs: [1, 2, 3].map((key) => ({ key: String(key) })) }, 4, true],
  [{ country: 'EG', gov: 1, featured: true, q: '  ' }, 0, false],
  [{ q: 'ايفون' }, 0, true],
])('%j has %i active filters, and isSearchActive is %p', (query, count, active) => {
  expect(activeFilterCount(query)).toBe(count);
  expect(isSearchActive(query)).toBe(active);
});

test('hasLocation is false for a centre alone, and true with a radius', () => {
  const centre: SearchQuery = { country: 'EG', lat: 30, lng: 31, label: 'البيت', src: 'place' };
  // A centre without a radius restricts nothing.
  expect(hasLocation(centre)).toBe(false);
  expect(hasLocation({ ...centre, radius: 5 })).toBe(true);
  // The country stays, as it is the market and not a place within it.
  expect(withoutLocation({ ...centre, radius: 5, areas: '1' })).toEqual({ country: 'EG' });
});

test('compactSearch keeps zeros and drops the page', () => {
  // A minimum of 0 is kept, so values can't be dropped just for being falsy.
  const query = { page: 2, min: 0, verified: true, q: '', cat: undefined } as const;
  expect(compactSearch(query)).toEqual({ min: 0, verified: true });
});

describe('spec filters', () => {
  // Looks the keys up by type, so the tests don't depend on field names.
  const numberKey = searchFields('mobiles').find(({ type }) => type === 'number')?.key;
  const textKey = searchFields('mobiles').find(({ type }) => type === 'text')?.key;

  // Nine entries fail for their number before their content is checked. `toString` exists on every
  // plain object, so a careless lookup would take it for a field. Bounds must be numbers here: the
  // text '10' is refused.
  test.each([
    ['{', 'فلاتر المواصفات غير صالحة.'],
    ['{}', 'اختر حتى ثمانية فلاتر مواصفات.'],
    [specs(1, 2, 3, 4, 5, 6, 7, 8, 9), 'اختر حتى ثمانية فلاتر مواصفات.'],
    [specs(null), 'فلتر مواصفات غير صالح.'],
    [specs(used, used), 'فلتر مواصفات غير صالح.'],
    [specs({ key: 'toString', value: 'x' }), 'هذا الحقل ليس ضمن القسم المختار.'],
    [specs({ ...used, value: 'مستعمل ' }), 'قيمة المواصفات غير صالحة.'],
    [specs({ key: textKey, value: '،؟' }), 'قيمة المواصفات غير صالحة.'],
    [specs({ key: numberKey, min: '10' }), 'نطاق المواصفات غير صالح.'],
    [specs({ key: numberKey, max: null }), 'نطاق المواصفات غير صالح.'],
    [specs({ key: numberKey, min: 10, max: 5 }), 'راجع الحد الأدنى والأعلى.'],
    [specs({ key: numberKey, value: 'x' }), 'راجع الحد الأدنى والأعلى.'],
  ])('parseSpecFilters of %s throws "%s"', (list, sentence) => {
    expect(() => parseSpecFilters(list, 'mobiles')).toThrow(sentence);
  });

  test('parseSpecFilters trims values, and drops those of number fields', () => {
    // A minimum of 0 has to survive, while the stray `value` goes.
    const list = specs({ key: textKey, value: ' A-1 ' }, { key: numberKey, min: 0, value: 'x' });
    expect(parseSpecFilters(list, 'mobiles')).toEqual([
      { key: textKey, value: 'A-1' },
      { key: numberKey, min: 0 },
    ]);
  });

  // A filter for used items also finds those like new. Texts match regardless of case and
  // punctuation, and bounds include their own value. '1,500' isn't read as a number, so it fails
  // even a minimum of 1.
  test.each([
    [{ condition: 'شبه جديد' }, [used], true],
    [{}, [used], false],
    [{}, [{ key: 'toString', value: 'function' }], false],
    [{ model: 'ABC-123' }, [{ key: 'model', value: 'abc 123' }], true],
    [{ size: '1500' }, [{ key: 'size', min: 1500 }], true],
    [{ size: '1,500' }, [{ key: 'size', min: 1 }], false],
    [{ size: '1500' }, [{ key: 'size', max: 1499.5 }], false],
  ])('matchesSpecs of %j with %j is %p', (attrs, entries, matches) => {
    expect(matchesSpecs(attrs, entries, 'mobiles')).toBe(matches);
  });
});

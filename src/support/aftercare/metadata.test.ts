/*
 * Pins the limits of a document's details, the search over them and the wording for a warranty's
 * end.
 */
import { documentMetadata, matchesSearch, warrantyText } from './metadata';

const ASSET_ERROR = 'اكتب اسم الأصل من حرفين إلى 120 حرفًا.';
const DAY_ERROR = 'أدخل تاريخًا صحيحًا بصيغة YYYY-MM-DD.';
/**
 * Valid as it stands, so each row below fails only because of the value it replaces.
 */
const paper = { asset: 'تلاجة', kind: 'warranty', expires: '' };

// " أ " has one letter once trimmed, and 121 letters are one too many. "toString" exists on every
// plain object, so a careless key lookup would accept it as a kind. 2027 has no 29 February.
test.each([
  [{ asset: ' أ ' }, ASSET_ERROR],
  [{ asset: undefined }, ASSET_ERROR],
  [{ asset: 'أ'.repeat(121) }, ASSET_ERROR],
  [{ kind: 'toString' }, 'اختر نوع المستند.'],
  [{ expires: '2027-02-29' }, DAY_ERROR],
  [{ expires: '2027-13-01' }, DAY_ERROR],
  [{ expires: '2027-2-1' }, DAY_ERROR],
  [{ expires: '٢٠٢٧-٠٢-٠١' }, DAY_ERROR],
])('documentMetadata refuses %j', (change, sentence) =>
  expect(() => documentMetadata({ ...paper, ...change })).toThrow(sentence),
);

test('documentMetadata trims its values, and accepts a leap day', () => {
  const input = { asset: ' TV ', kind: 'invoice', expires: ' 2028-02-29 ' };
  expect(documentMetadata(input)).toEqual({ asset: 'TV', kind: 'invoice', expires: '2028-02-29' });
  expect(documentMetadata({ ...paper, expires: '  ' })).toEqual(paper);
});

// "lg bill" runs from the asset's name into the file's name, and an empty search matches
// everything.
test('matchesSearch searches in the names of the asset and the file, in upper and lower case', () => {
  const bill = { id: 1, uri: '', asset: 'تلفزيون LG', name: 'Bill.pdf', expires: '' };
  const matching = ['lg bill', ' BILL ', '', 'sony'].filter((text) =>
    matchesSearch({ ...bill, kind: 'invoice' }, text),
  );
  expect(matching).toEqual(['lg bill', ' BILL ', '']);
});

// In UTC, `now` is late on 31 May, the last day of the first warranty.
test('warrantyText counts the last day of a warranty', () => {
  const now = Date.parse('2026-05-31T22:00:00Z');
  expect(warrantyText('2026-05-31', now)).toBe('الضمان حتى');
  expect(warrantyText('2026-05-30', now)).toBe('انتهى الضمان');
});

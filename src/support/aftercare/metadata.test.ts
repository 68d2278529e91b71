import { documentMetadata, matches, warrantyText } from './metadata';

const ASSET = 'اكتب اسم الأصل من حرفين إلى 120 حرفًا.';
const DAY = 'أدخل تاريخًا صحيحًا بصيغة YYYY-MM-DD.';
const paper = { asset: 'تلاجة', kind: 'warranty', expires: '' };

test.each([
  [{ asset: ' أ ' }, ASSET],
  [{ asset: undefined }, ASSET],
  [{ asset: 'أ'.repeat(121) }, ASSET],
  [{ kind: 'toString' }, 'اختر نوع المستند.'],
  [{ expires: '2027-02-29' }, DAY],
  [{ expires: '2027-13-01' }, DAY],
  [{ expires: '2027-2-1' }, DAY],
  [{ expires: '٢٠٢٧-٠٢-٠١' }, DAY],
])('%j is refused', (change, sentence) =>
  expect(() => documentMetadata({ ...paper, ...change })).toThrow(sentence),
);

test('what is kept is trimmed, and a warranty may end on a leap day', () => {
  const typed = { asset: ' TV ', kind: 'invoice', expires: ' 2028-02-29 ' };
  expect(documentMetadata(typed)).toEqual({ asset: 'TV', kind: 'invoice', expires: '2028-02-29' });
  expect(documentMetadata({ ...paper, expires: '  ' })).toEqual(paper);
});

test('a search looks at both names, in any case', () => {
  const shown = { id: 1, uri: '', asset: 'تلفزيون LG', name: 'Bill.pdf', expires: '' };
  const found = ['lg bill', ' BILL ', '', 'sony'].filter((text) =>
    matches({ ...shown, kind: 'invoice' }, text),
  );
  expect(found).toEqual(['lg bill', ' BILL ', '']);
});

test('a warranty holds on its last day', () => {
  const now = Date.parse('2026-05-31T22:00:00Z');
  expect(warrantyText('2026-05-31', now)).toBe('الضمان حتى');
  expect(warrantyText('2026-05-30', now)).toBe('انتهى الضمان');
});

/*
 * Checks the readers by combining them into one record, as a real reply would, and feeding it
 * values with a single flaw or several. What matters is how far a flaw reaches: a field, a row or
 * the whole value.
 */
import { asNumber, asText, either, flag, list, maybe, number, oneOf, or } from './read';
import { orNull, record, table, text, Unreadable, type Read } from './read';

const readItem = record({
  id: number,
  kind: oneOf('car', 'flat'),
  note: maybe(text),
  sold: or(flag, false),
  price: orNull(number),
  seller: either(number, text),
  tags: list(text),
  specs: table(number),
});

const item: Read<typeof readItem> = {
  id: 1,
  kind: 'car',
  note: 'as new',
  sold: true,
  price: 5,
  seller: 'Mona',
  tags: ['a'],
  specs: { doors: 4 },
};

test('a list leaves out rows with an unreadable required field, and keeps rows without their unreadable optional fields', () => {
  // In the second row `sold` is missing and becomes false, the text '5' is no number and becomes
  // null, and only 'b' is left of the tags. The last three rows fail in a required field, or
  // aren't records, and are left out.
  const rows = [
    { ...item, secret: 'not ours' },
    { id: 2, kind: 'flat', seller: 7, note: {}, price: '5', tags: [1, 'b', null], specs: [3] },
    { ...item, id: '3' },
    { ...item, kind: 'toString' },
    null,
  ];
  expect(list(readItem)(rows)).toEqual([
    item,
    { id: 2, kind: 'flat', seller: 7, sold: false, price: null, tags: ['b'], specs: {} },
  ]);
  expect(list(readItem)({ length: 2 })).toEqual([]);
});

test('asNumber and asText read numbers that came as text, and the other way round', () => {
  const readForm = record({ income: or(asNumber, 0), people: or(asText, '') });
  expect(readForm({ income: '25000', people: 3 })).toEqual({ income: 25_000, people: '3' });
  expect(readForm({ income: 25_000, people: '3' })).toEqual({ income: 25_000, people: '3' });
  expect(readForm({ income: '', people: true })).toEqual({ income: 0, people: '' });
});

// NaN has the type number, but `number` accepts finite ones only, and `id` has no fallback.
test.each([null, [], 'text', { ...item, id: NaN }])(
  'a record reader throws Unreadable for %p',
  (value) => {
    expect(() => readItem(value)).toThrow(Unreadable);
  },
);

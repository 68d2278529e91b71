import { completedPrices, type SoldOrder } from './completedPrices';

const NOW = '2026-06-30T12:00:00.000Z';
const ago = (days: number) => new Date(Date.parse(NOW) - days * 86_400_000).toISOString();

const line = (total: number, quantity = 1) => ({
  product: 'phone',
  variant: '128',
  condition: 'used',
  country: 'EG',
  returned: 0,
  total,
  quantity,
});

let last = 0;
const order = (price: number, more: Partial<SoldOrder> = {}): SoldOrder => ({
  id: `o${++last}`,
  buyer: last % 3,
  status: 'completed',
  refunded: 0,
  at: ago(last),
  currency: 'EGP',
  discount: 0,
  lines: [line(price)],
  ...more,
});

const four = [order(100), order(200), order(300), order(400)];

test('a price is for one piece, with its share of the order’s discount', () => {
  const fifth = order(0, { at: ago(5), discount: 100, lines: [line(300, 2), line(100, 2)] });
  expect(completedPrices([...four, fifth], NOW)).toEqual([
    {
      product: 'phone',
      variant: '128',
      condition: 'used',
      country: 'EG',
      currency: 'EGP',
      median: 200,
      min: 75,
      max: 400,
      sample: 5,
      from: ago(5),
      to: ago(1),
    },
  ]);
});

test.each<[string, Partial<SoldOrder>]>([
  ['still on its way', { status: 'shipped' }],
  ['paid back', { refunded: 50 }],
  ['too old', { at: ago(91) }],
  ['at no known time', { at: '' }],
  ['cheaper than free', { discount: 501 }],
  ['returned', { lines: [{ ...line(500), returned: 1 }] }],
  ['in an unknown condition', { lines: [{ ...line(500), condition: undefined }] }],
  ['counted already', { id: four[0]!.id }],
])('a fifth order doesn’t count: %s', (_, more) => {
  expect(completedPrices([...four, order(500)], NOW)).toHaveLength(1);
  expect(completedPrices([...four, order(500, more)], NOW)).toEqual([]);
});

test('two buyers are too few to hide what one of them paid', () => {
  const orders = [...four, order(500)].map((one, at) => ({ ...one, buyer: at % 2 }));
  expect(completedPrices(orders, NOW)).toEqual([]);
});

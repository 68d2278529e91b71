/*
 * Checks how completedPrices turns completed orders into one reference price, and which orders it
 * leaves out. The four shared orders come from three buyers but are one short of the five that a
 * price needs, so the fifth order in each test decides whether a price appears. Ages are counted
 * back from a fixed time, which is also passed in as the current one.
 */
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

let orderCount = 0;

/** Each order is a day older than the one before, and from the next of three buyers. */
function order(price: number, fields: Partial<SoldOrder> = {}): SoldOrder {
  orderCount++;
  return {
    id: `o${orderCount}`,
    buyer: orderCount % 3,
    status: 'completed',
    refunded: 0,
    at: ago(orderCount),
    currency: 'EGP',
    discount: 0,
    lines: [line(price)],
    ...fields,
  };
}

const fourOrders = [order(100), order(200), order(300), order(400)];

test('completedPrices gives the price per piece, less its share of the order’s discount', () => {
  // This order sells 4 pieces for 400, so 100 each. The discount takes a quarter of that, which
  // leaves 75 as the new minimum.
  const fifth = order(0, { at: ago(5), discount: 100, lines: [line(300, 2), line(100, 2)] });
  expect(completedPrices([...fourOrders, fifth], NOW)).toEqual([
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
  ['that is still on its way', { status: 'shipped' }],
  ['that was partly refunded', { refunded: 50 }],
  ['that is too old', { at: ago(91) }],
  ['without a date', { at: '' }],
  ['with a discount above its price', { discount: 501 }],
  ['that was returned', { lines: [{ ...line(500), returned: 1 }] }],
  ['of goods in unknown condition', { lines: [{ ...line(500), condition: undefined }] }],
  ['that is counted already', { id: fourOrders[0]!.id }],
])('completedPrices ignores an order %s', (_, fields) => {
  // The unchanged order has to produce a price first, or the empty result below would prove
  // nothing about the changed field.
  expect(completedPrices([...fourOrders, order(500)], NOW)).toHaveLength(1);
  expect(completedPrices([...fourOrders, order(500, fields)], NOW)).toEqual([]);
});

test('completedPrices gives no prices if fewer than three buyers have paid them', () => {
  // Five orders are enough, so only the two remaining buyers can hold the price back.
  const orders = [...fourOrders, order(500)].map((order, index) => ({
    ...order,
    buyer: index % 2,
  }));
  expect(completedPrices(orders, NOW)).toEqual([]);
});

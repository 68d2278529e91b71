import type { PriceReference } from '@/core/wire/studio/catalogue';
import type { CommerceOrder, OrderLine } from '@/core/wire/studio/orders';
import { groupBy, uniqueBy } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import { DAY } from '@/lib/durations';
import { median, sum } from '@/lib/figures';

/** An order whose lines also tell the condition of the goods and their country. */
export type SoldOrder = Pick<
  CommerceOrder,
  'id' | 'buyer' | 'status' | 'refunded' | 'at' | 'currency' | 'discount'
> & {
  lines: readonly (Pick<OrderLine, 'product' | 'variant' | 'returned' | 'total' | 'quantity'> & {
    condition?: string;
    country?: string;
  })[];
};

const MAX_AGE_DAYS = 90;
// With fewer orders or buyers, the prices would reveal what one buyer paid.
const MIN_ORDERS = 5;
const MIN_BUYERS = 3;

/** The usual prices per piece, without shipping, in completed orders of the last 90 days. */
export function completedPrices(orders: readonly SoldOrder[], now: string): PriceReference[] {
  const sales = orders.filter((order) => isRecent(order, now)).flatMap(salesOf);
  return [...groupBy(sales, ({ key }) => key).values()]
    .map((group) => uniqueBy(group, ({ orderId }) => orderId))
    .filter(isAnonymous)
    .map(referenceOf);
}

type Sale = ReturnType<typeof salesOf>[number];

function isAnonymous(sales: readonly Sale[]): boolean {
  const buyers = uniqueBy(sales, ({ buyer }) => buyer);
  return sales.length >= MIN_ORDERS && buyers.length >= MIN_BUYERS;
}

function referenceOf(sales: readonly Sale[]): PriceReference {
  const prices = sales.map(({ price }) => price);
  const times = sales.map(({ at }) => at).sort();
  return {
    ...sales[0]!.goods,
    median: median(prices),
    min: Math.min(...prices),
    max: Math.max(...prices),
    sample: sales.length,
    from: times[0]!,
    to: times.at(-1)!,
  };
}

function isRecent({ status, refunded, at }: SoldOrder, now: string): boolean {
  const age = (timeOf(now) ?? NaN) - (timeOf(at) ?? NaN);
  return status === 'completed' && !refunded && age >= 0 && age <= MAX_AGE_DAYS * DAY;
}

/** The price per piece of each kind of goods in an order, less its share of the order's discount. */
function salesOf({ id: orderId, buyer, at, currency, discount, lines }: SoldOrder) {
  const gross = sum(lines.map(({ total }) => total));
  const isPlausible = gross > 0 && gross < Infinity && discount >= 0 && discount <= gross;
  if (!isPlausible) return [];
  const soldGoods = lines.flatMap(
    ({ product, variant, condition, country, returned, total, quantity }) => {
      const isSold = total > 0 && Number.isInteger(quantity) && quantity > 0 && !returned;
      if (!condition || !country || !isSold) return [];
      const goods = { product, variant, condition, country, currency };
      return { goods, key: JSON.stringify(Object.values(goods)), total, quantity };
    },
  );
  return [...groupBy(soldGoods, ({ key }) => key).values()].map((sameGoods) => {
    const pieces = sum(sameGoods.map(({ quantity }) => quantity));
    const unitPrice = sum(sameGoods.map(({ total }) => total)) / pieces;
    const { goods, key } = sameGoods[0];
    return {
      goods,
      key,
      orderId,
      buyer,
      at,
      price: Math.round(unitPrice * (1 - discount / gross)),
    };
  });
}

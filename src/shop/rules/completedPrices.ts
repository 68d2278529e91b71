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
    .map((group) => uniqueBy(group, ({ order }) => order))
    .filter(
      (group) =>
        group.length >= MIN_ORDERS && uniqueBy(group, ({ buyer }) => buyer).length >= MIN_BUYERS,
    )
    .map((group) => {
      const prices = group.map(({ price }) => price);
      const days = group.map(({ at }) => at).sort();
      return {
        ...group[0]!.goods,
        median: median(prices),
        min: Math.min(...prices),
        max: Math.max(...prices),
        sample: group.length,
        from: days[0]!,
        to: days.at(-1)!,
      };
    });
}

function isRecent({ status, refunded, at }: SoldOrder, now: string): boolean {
  const age = (timeOf(now) ?? NaN) - (timeOf(at) ?? NaN);
  return status === 'completed' && !refunded && age >= 0 && age <= MAX_AGE_DAYS * DAY;
}

/** The price per piece of each kind of goods in an order, less its share of the order's discount. */
function salesOf({ id: order, buyer, at, currency, discount, lines }: SoldOrder) {
  const gross = sum(lines.map(({ total }) => total));
  if (!(gross > 0 && gross < Infinity && discount >= 0 && discount <= gross)) return [];
  const sold = lines.flatMap(
    ({ product, variant, condition, country, returned, total, quantity }) => {
      const counts = total > 0 && Number.isInteger(quantity) && quantity > 0 && !returned;
      if (!condition || !country || !counts) return [];
      const goods = { product, variant, condition, country, currency };
      return { goods, key: JSON.stringify(Object.values(goods)), total, quantity };
    },
  );
  return [...groupBy(sold, ({ key }) => key).values()].map((alike) => {
    const pieces = sum(alike.map(({ quantity }) => quantity));
    const each = sum(alike.map(({ total }) => total)) / pieces;
    const { goods, key } = alike[0];
    return { goods, key, order, buyer, at, price: Math.round(each * (1 - discount / gross)) };
  });
}

import type { CommerceOrder } from '@/core/wire/studio/orders';
import { sum } from '@/lib/figures';

/** The total refund for all returned pieces. Once everything is returned, it includes the shipping. */
export function dueBack(order: CommerceOrder): { money: number; points: number } {
  const { lines, discount, total, commerce } = order;
  const { points = 0, pointsValue = 0 } = commerce ?? {};
  if (lines.every(({ quantity, returned }) => returned === quantity)) {
    return { money: total, points };
  }
  const goodsTotal = sum(lines.map((line) => line.total));
  const returnedGoods = sum(lines.map(({ unit, returned }) => unit * returned));
  const share = goodsTotal ? returnedGoods / goodsTotal : 0;
  return {
    money: Math.round((goodsTotal - discount - pointsValue) * share),
    points: Math.floor(points * share),
  };
}

/** The money to refund when this many more pieces of an offer are returned. */
export function refundFor(order: CommerceOrder, offerId: string, quantity: number): number {
  const lines = order.lines.map((line) =>
    line.offer === offerId ? { ...line, returned: line.returned + quantity } : line,
  );
  return dueBack({ ...order, lines }).money - order.refunded;
}

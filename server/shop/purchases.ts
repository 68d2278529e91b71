import type { CommerceOrder, OrderLine } from '@/core/wire/studio/orders';

import type { ShopDatabase } from '../studio/database';

interface Purchase {
  order: CommerceOrder;
  line: OrderLine;
}

/** The lines of completed orders that the buyer didn't return, newest first. */
const purchasesOf = ({ orders }: ShopDatabase, buyer: number): Purchase[] =>
  orders
    .filter((order) => order.buyer === buyer && order.status === 'completed')
    .sort((a, b) => (a.at < b.at ? 1 : -1))
    .flatMap((order) => order.lines.map((line) => ({ order, line })))
    .filter(({ line }) => line.returned < line.quantity);

export const hasBought = (db: ShopDatabase, buyer: number, product: string): boolean =>
  purchasesOf(db, buyer).some(({ line }) => line.product === product);

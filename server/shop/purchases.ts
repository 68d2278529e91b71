/*
 * Tells whether a buyer has bought and kept a product, by spreading completed orders into their
 * lines: with 1 of 2 pieces returned a line still counts, with 2 of 2 it doesn't.
 */
import type { CommerceOrder, OrderLine } from '@/core/wire/studio/orders';

import type { ShopDatabase } from '../studio/database';

interface Purchase {
  order: CommerceOrder;
  line: OrderLine;
}

/** The lines of completed orders that the buyer didn't return, newest first. */
const purchasesOf = ({ orders }: ShopDatabase, buyerId: number): Purchase[] =>
  orders
    .filter((order) => order.buyer === buyerId && order.status === 'completed')
    .sort((a, b) => (a.at < b.at ? 1 : -1))
    .flatMap((order) => order.lines.map((line) => ({ order, line })))
    .filter(({ line }) => line.returned < line.quantity);

/**
 * One kept line is enough, even if the same product was returned from another order.
 */
export const hasBought = (db: ShopDatabase, buyerId: number, productId: string): boolean =>
  purchasesOf(db, buyerId).some(({ line }) => line.product === productId);

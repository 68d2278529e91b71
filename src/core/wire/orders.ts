import { itemsOf, number, or, record, text, type Read } from '@/lib/read';

/** An order of a listing, paid on delivery. */
export type ListingOrder = Read<typeof readOrder>;
const readOrder = record({
  id: number,
  title: text,
  /** Whole units of `currency`. */
  total: number,
  currency: or(text, 'EGP'),
  status: text,
  created_at: or(text, ''),
});
export const readOrders = itemsOf(readOrder);

export const readNewOrder = record({ id: number });

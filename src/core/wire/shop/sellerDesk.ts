import { flag, list, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** The open tasks of a store's staff: questions, samples to send, and used devices to buy. */
export type SellerDesk = Read<typeof readSellerDesk>;
export const readSellerDesk = record({
  questions: list(
    record({
      id: readId,
      /** The product's title. */
      title: or(text, ''),
      body: text,
      answered: or(flag, false),
    }),
  ),
  samples: list(
    record({
      id: readId,
      title: or(text, ''),
      color: or(text, ''),
      buyer: or(text, ''),
      /** The slug of a governorate. */
      governorate: or(text, ''),
      address: or(text, ''),
      status: text,
      /** In piastres, paid on delivery. */
      fee: or(number, 0),
    }),
  ),
  /** The stores' prices for used devices without flaws, in piastres. */
  rules: list(
    record({ id: readId, brand: text, model: text, base: number, active: or(flag, true) }),
  ),
  tradeins: list(
    record({
      id: readId,
      brand: text,
      model: text,
      /** In piastres. */
      amount: number,
      buyer: or(text, ''),
      status: text,
      at: or(text, ''),
      answers: table(text),
    }),
  ),
});

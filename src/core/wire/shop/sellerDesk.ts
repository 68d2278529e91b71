import { flag, list, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** What waits for a store's people: questions, samples to send, and devices to take in payment. */
export type SellerDesk = Read<typeof readSellerDesk>;
export const readSellerDesk = record({
  questions: list(
    record({
      id: readId,
      /** The product's. */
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
      /** A governorate's slug. */
      governorate: or(text, ''),
      address: or(text, ''),
      status: text,
      /** Piastres, paid on receipt. */
      fee: or(number, 0),
    }),
  ),
  /** What the stores give for used devices: piastres, for one without flaws. */
  rules: list(
    record({ id: readId, brand: text, model: text, base: number, active: or(flag, true) }),
  ),
  tradeins: list(
    record({
      id: readId,
      brand: text,
      model: text,
      /** Piastres. */
      amount: number,
      buyer: or(text, ''),
      status: text,
      at: or(text, ''),
      answers: table(text),
    }),
  ),
});

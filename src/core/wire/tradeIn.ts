import { list, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from './id';

/** Which devices stores take, and what they ask about them. */
export type TradeinInfo = Read<typeof readTradeinInfo>;
export const readTradeinInfo = record({
  /** `best` is the highest price of all stores, in piastres. */
  models: list(record({ brand: text, model: text, best: number })),
  /** By key; the options by what is sent for them. */
  questions: table(record({ label: text, options: table(text) })),
});

export type TradeinOffer = Read<typeof readOffer>;
const readOffer = record({
  id: readId,
  /** Piastres. */
  amount: number,
  store: or(text, ''),
  /** Percent off for the device's condition. */
  deduction: or(number, 0),
  expiresInHours: number,
});

export const readTradeinOffers = record({ offers: list(readOffer) });

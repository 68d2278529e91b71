import { list, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from './id';

/** The devices that stores buy, and their questions about a device's condition. */
export type TradeinInfo = Read<typeof readTradeinInfo>;
export const readTradeinInfo = record({
  /** `best` is the highest price of all stores, in piastres. */
  models: list(record({ brand: text, model: text, best: number })),
  /** The questions by key. `options` maps each value to its label. */
  questions: table(record({ label: text, options: table(text) })),
});

export type TradeinOffer = Read<typeof readOffer>;
const readOffer = record({
  id: readId,
  /** In piastres. */
  amount: number,
  store: or(text, ''),
  /** The deduction for the device's condition, in percent. */
  deduction: or(number, 0),
  expiresInHours: number,
});

export const readTradeinOffers = record({ offers: list(readOffer) });

import { maybe, number, record, table, text, where } from '@/lib/read';

/** The exchange rates: how much of each currency one US dollar is worth. */
export const readRates = record({
  rates: table(where(number, (rate) => rate > 0)),
  updated: maybe(text),
});

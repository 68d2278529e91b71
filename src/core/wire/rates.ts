import { maybe, number, record, table, text, where } from '@/lib/read';

/** Units of each currency for one US dollar, and the day they are of. */
export const readRates = record({
  rates: table(where(number, (rate) => rate > 0)),
  updated: maybe(text),
});

import { maybe, number, record, table, text, where } from '@/lib/read';

/** Units of each currency for one US dollar, and the date of these rates. */
export const readRates = record({
  rates: table(where(number, (rate) => rate > 0)),
  updated: maybe(text),
});

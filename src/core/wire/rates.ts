import { checked, maybe, number, record, table, text } from '@/lib/read';

/** The exchange rates: how much of each currency one US dollar is worth. */
export const readRates = record({
  rates: table(checked(number, (rate) => rate > 0)),
  updated: maybe(text),
});

import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { TRADE_CURRENCIES } from '@/locale/markets';

import { iso, refuse, text } from '../http';
import type { Desk } from './family';

/** The shops deal in three. */
export const currencyIn = ({ currency }: Record<string, unknown>) =>
  TRADE_CURRENCIES.find((one) => one === currency) ?? refuse(400, 'اختر العملة.');

/**
 * The end of a day that still counts: that of the easternmost market, so that nobody reads the day
 * after.
 */
export function endOfDay(value: unknown, refusal: string): string {
  const time = Date.parse(`${String(value).slice(0, 10)}T23:59:59+04:00`);
  return Number.isFinite(time) ? iso(time) : refuse(400, refusal);
}

/** Reads what a form sent; each section of the studio refuses in its own words. */
export const inputReaders = (refusals: { words: string; number: string; time: string }) => ({
  /** Something that has to be written. */
  words(value: unknown, most: number): string {
    const typed = text(value);
    return typed && typed.length <= most ? typed : refuse(400, refusals.words);
  },

  /** A whole number in bounds, perhaps written as a text. */
  whole(value: unknown, least: number, most = 1e12): number {
    const typed = numberOf(value);
    return Number.isSafeInteger(typed) && typed >= least && typed <= most
      ? typed
      : refuse(400, refusals.number);
  },

  comingTime({ now }: Desk, value: unknown): string {
    const time = typeof value === 'string' ? timeOf(value) : null;
    return time !== null && time > Date.parse(now) ? iso(time) : refuse(400, refusals.time);
  },
});

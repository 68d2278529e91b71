import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { TRADE_CURRENCIES } from '@/locale/markets';

import { iso, refuse, text } from '../http';
import type { Context } from './part';

export const currencyIn = ({ currency }: Record<string, unknown>) =>
  TRADE_CURRENCIES.find((code) => code === currency) ?? refuse(400, 'اختر العملة.');

/** The end of the day in the easternmost market, where a later time would be on the next day. */
export function endOfDay(value: unknown, refusal: string): string {
  const time = Date.parse(`${String(value).slice(0, 10)}T23:59:59+04:00`);
  return Number.isFinite(time) ? iso(time) : refuse(400, refusal);
}

/** Functions that read form fields. Each section of the studio has its own texts for refusals. */
export const inputReaders = (refusals: { requiredText: string; number: string; time: string }) => ({
  requiredText(value: unknown, max: number): string {
    const trimmed = text(value);
    return trimmed && trimmed.length <= max ? trimmed : refuse(400, refusals.requiredText);
  },

  /** Reads a whole number between `min` and `max`, which may be sent as a string. */
  wholeNumber(value: unknown, min: number, max = 1e12): number {
    const number = numberOf(value);
    return Number.isSafeInteger(number) && number >= min && number <= max
      ? number
      : refuse(400, refusals.number);
  },

  comingTime({ now }: Context, value: unknown): string {
    const time = typeof value === 'string' ? timeOf(value) : null;
    return time !== null && time > Date.parse(now) ? iso(time) : refuse(400, refusals.time);
  },
});

import { regions, type MarketCode } from '@/locale/markets';

import type { Listing } from './state';

/** Units of each currency for one US dollar. */
export const RATES: Record<string, number> = {
  USD: 1,
  EGP: 48.2,
  SAR: 3.75,
  AED: 3.6725,
  KWD: 0.307,
  QAR: 3.64,
  BHD: 0.376,
  OMR: 0.3845,
  JOD: 0.709,
  LBP: 89500,
  SYP: 13000,
  IQD: 1310,
  ILS: 3.7,
  YER: 530,
  LYD: 5.45,
  TND: 3,
  DZD: 133,
  MAD: 9.6,
  MRU: 39.8,
  SDG: 600,
  SOS: 571,
  DJF: 177.7,
  KMF: 452,
};

const rateOf = (market: MarketCode) => RATES[regions[market].currency] ?? 1;

/** What a buyer in a market compares: the seller's own price there, else the converted one. */
export function priceIn(market: MarketCode, { price, market: home, attrs }: Listing): number {
  if (market === home) return price;
  const own = Number(attrs._mko?.p?.[market]);
  return own > 0 ? own : (price / rateOf(home)) * rateOf(market);
}

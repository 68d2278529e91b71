import { STATIC_FX } from '@/classifieds/prices';
import { regions, type MarketCode } from '@/locale/markets';

import type { Listing } from './state';

const rateOf = (market: MarketCode) => STATIC_FX[regions[market].currency] ?? 1;

/** A listing's price in a market's currency: the seller's own price for that market, or else converted. */
export function priceIn(market: MarketCode, { price, market: homeMarket, attrs }: Listing): number {
  if (market === homeMarket) return price;
  const ownPrice = Number(attrs._mko?.p?.[market]);
  return ownPrice > 0 ? ownPrice : (price / rateOf(homeMarket)) * rateOf(market);
}

import { isAuction } from '@/classifieds/sellingOptions';

import type { Listing } from '../state';

export const MIN_SAMPLE = 3;

export interface Usual {
  p25: number;
  median: number;
  p75: number;
  n: number;
  /** The Arabic name of the group that was compared, such as "in the same city". */
  level: string;
}

/** The quartiles of the first group that is large enough. The most similar group comes first. */
export function usual(groups: readonly [level: string, values: number[]][]): Usual | null {
  const found = groups.find(([, values]) => values.length >= MIN_SAMPLE);
  if (!found) return null;
  const [level, values] = found;
  const sorted = [...values].sort((a, b) => a - b);
  const at = (share: number) => {
    const place = (sorted.length - 1) * share;
    const [below = 0, above = below] = sorted.slice(Math.floor(place));
    return below + (above - below) * (place % 1);
  };
  return { p25: at(0.25), median: at(0.5), p75: at(0.75), n: values.length, level };
}

/** The number of prices in the largest group. */
export const largestSample = (groups: readonly [level: string, values: number[]][]): number =>
  Math.max(0, ...groups.map(([, values]) => values.length));

/** Rounds an estimate, which can't be exact to the pound. */
export function roundly(price: number): number {
  const step = price < 100_000 ? 100 : 5000;
  return Math.round(price / step) * step;
}

/** Whether a listing has a price and is or was on the market in Egypt. */
export const isPriced = ({ market, status, price, attrs }: Listing): boolean =>
  market === 'EG' && (status === 'active' || status === 'sold') && price > 0 && !isAuction(attrs);

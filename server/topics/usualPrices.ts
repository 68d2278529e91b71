import { isAuction } from '@/classifieds/sellingOptions';

import type { Listing } from '../state';

export const MIN_SAMPLE = 3;

export interface Quartiles {
  p25: number;
  median: number;
  p75: number;
  n: number;
  /** The Arabic name of the group that was compared, such as "in the same city". */
  level: string;
}

/** The quartiles of the first group that is large enough. The most similar group comes first. */
export function pickQuartiles(
  groups: readonly [level: string, values: number[]][],
): Quartiles | null {
  const group = groups.find(([, values]) => values.length >= MIN_SAMPLE);
  if (!group) return null;
  const [level, values] = group;
  const sorted = [...values].sort((a, b) => a - b);
  const quantile = (share: number) => {
    const position = (sorted.length - 1) * share;
    const [below = 0, above = below] = sorted.slice(Math.floor(position));
    return below + (above - below) * (position % 1);
  };
  return {
    p25: quantile(0.25),
    median: quantile(0.5),
    p75: quantile(0.75),
    n: values.length,
    level,
  };
}

/** The number of prices in the largest group. */
export const largestSampleSize = (groups: readonly [level: string, values: number[]][]): number =>
  Math.max(0, ...groups.map(([, values]) => values.length));

/** Rounds an estimate, which can't be exact to the pound. */
export function roundPrice(price: number): number {
  const step = price < 100_000 ? 100 : 5000;
  return Math.round(price / step) * step;
}

/** Whether a listing has a price and is or was on the market in Egypt. */
export const isPriced = ({ market, status, price, attrs }: Listing): boolean =>
  market === 'EG' && (status === 'active' || status === 'sold') && price > 0 && !isAuction(attrs);

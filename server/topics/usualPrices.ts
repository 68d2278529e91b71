import type { Listing, State } from '../state';

/** Fewer tell nothing. */
const ENOUGH = 3;

/** Prices that say what Egyptian listings like this one cost: those of today, and what was sold. */
export const comparable = (state: State, { id, sub, market }: Listing): Listing[] =>
  market !== 'EG'
    ? []
    : [...state.listings.values()].filter(
        (other) =>
          other.id !== id &&
          other.sub === sub &&
          other.market === market &&
          (other.status === 'active' || other.status === 'sold') &&
          other.price > 0 &&
          other.attrs._auction !== '1',
      );

export interface Usual {
  p25: number;
  median: number;
  p75: number;
  n: number;
  /** How near the things compared are, in words. */
  level: string;
}

/** The middle half of the first group that is large enough: the nearest groups come first. */
export function usual(groups: readonly [level: string, values: number[]][]): Usual | null {
  const found = groups.find(([, values]) => values.length >= ENOUGH);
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

/** Nobody knows a price to the pound. */
export const roundly = (price: number) => Math.round(price / 5000) * 5000;

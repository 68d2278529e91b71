import { coordinates, MAX_RADIUS } from '@/locale/locationScope';

import { CATEGORY, CONDITION, DATE, PRICE } from '../facets';
import { isSearchActive, type SearchQuery } from '../query';
import { patch, withPlace } from '../queryChanges';

/** With fewer results than this, listings a little further away are offered. */
export const FEW_RESULTS = 6;
const MAX_RELAXATIONS = 4;

/** A wider search to offer when nothing was found. */
export interface Relaxation {
  ar: string;
  en: string;
  query: SearchQuery;
}

/** Up to four ways to widen a search, beginning with the smallest change. */
export function relaxations(query: SearchQuery): Relaxation[] {
  const { radius, city, gov, place } = query;
  const ways: (Relaxation | false)[] = [
    PRICE.isOn(query) && { ar: 'احذف السعر', en: 'Remove price', query: PRICE.clear(query) },
    !!radius &&
      radius < 50 && {
        ar: 'وسّع إلى 50 كم',
        en: 'Widen to 50 km',
        query: patch(query, { radius: 50 }),
      },
    !radius &&
      !!(city || gov) && {
        ar: 'كل البلد',
        en: 'Whole country',
        query: withPlace(query, { place }),
      },
    CONDITION.isOn(query) && {
      ar: 'كل الحالات',
      en: 'Any condition',
      query: CONDITION.clear(query),
    },
    DATE.isOn(query) && { ar: 'أي وقت', en: 'Any time', query: DATE.clear(query) },
    CATEGORY.isOn(query) && {
      ar: 'كل الأقسام',
      en: 'All categories',
      query: CATEGORY.clear(query),
    },
  ];
  return ways.filter((way) => way !== false).slice(0, MAX_RELAXATIONS);
}

/** A larger radius for the search; null if it has none, or the largest. */
export function widerRadius(query: SearchQuery): number | null {
  const { radius } = query;
  if (!radius || !coordinates(query)) return null;
  const wider = Math.min(MAX_RADIUS, Math.max(50, radius * 2));
  return wider > radius ? wider : null;
}

type ListEnd = 'alert' | 'last' | 'nearby' | null;

/** The block under the results, once nothing is loading. */
export function endOf(list: {
  query: SearchQuery;
  /** The number of listings on the page; `total` is the number found. */
  shown: number;
  total: number | undefined;
  hasMore: boolean;
  /** True if the user already gets alerts for the search. */
  watched: boolean;
}): ListEnd {
  const { total = 0 } = list;
  if (isSearchActive(list.query) && total >= 1 && total <= 3 && !list.watched) return 'alert';
  if (list.hasMore) return null;
  if (list.shown > FEW_RESULTS) return 'last';
  return total > 0 && total < FEW_RESULTS ? 'nearby' : null;
}

import { coordinates, MAX_RADIUS } from '@/locale/locationScope';

import { CATEGORY_FACET, CONDITION_FACET, DATE_FACET, PRICE_FACET } from '../facets';
import { isSearchActive, type SearchQuery } from '../query';
import { patch, withPlace } from '../queryChanges';

/** With fewer results than this, listings a little further away are offered. */
export const FEW_RESULTS = 6;
const MAX_WIDER_SEARCHES = 4;

/** A wider search to offer when nothing was found. */
export interface WiderSearch {
  ar: string;
  en: string;
  query: SearchQuery;
}

/** Up to four ways to widen a search, beginning with the smallest change. */
export function widerSearches(query: SearchQuery): WiderSearch[] {
  const { radius, city, gov, place } = query;
  const ways: (WiderSearch | false)[] = [
    PRICE_FACET.isOn(query) && {
      ar: 'احذف السعر',
      en: 'Remove price',
      query: PRICE_FACET.clear(query),
    },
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
    CONDITION_FACET.isOn(query) && {
      ar: 'كل الحالات',
      en: 'Any condition',
      query: CONDITION_FACET.clear(query),
    },
    DATE_FACET.isOn(query) && { ar: 'أي وقت', en: 'Any time', query: DATE_FACET.clear(query) },
    CATEGORY_FACET.isOn(query) && {
      ar: 'كل الأقسام',
      en: 'All categories',
      query: CATEGORY_FACET.clear(query),
    },
  ];
  return ways.filter((way) => way !== false).slice(0, MAX_WIDER_SEARCHES);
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
  shownCount: number;
  total: number | undefined;
  hasMore: boolean;
  /** True if the user already gets alerts for the search. */
  watched: boolean;
}): ListEnd {
  const { total = 0 } = list;
  if (isSearchActive(list.query) && total >= 1 && total <= 3 && !list.watched) return 'alert';
  if (list.hasMore) return null;
  if (list.shownCount > FEW_RESULTS) return 'last';
  return total > 0 && total < FEW_RESULTS ? 'nearby' : null;
}

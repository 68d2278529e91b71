import { categoryOf } from '@/classifieds/categories';
import { message } from '@/kit/data/errors';
import { WHOLE_HELP } from '@/kit/forms/formModel';
import { locationError } from '@/locale/locationScope';
import { say } from '@/locale/say';

import { currencyOf } from '../names';
import type { SearchQuery } from '../query';
import { withSpec, withSpecs } from '../queryChanges';
import { parseSpecFilters, type SpecFilterEntry } from '../specFilters';

export const MAX_SPECS = 8;

/** A message for the user if the search's filters are invalid; otherwise ''. */
export function filterProblem({ min, max, specs, cat, ...place }: SearchQuery): string {
  if ([min, max, place.rooms].some(Number.isNaN)) return WHOLE_HELP;
  if (min && max && min > max) return 'الحد الأدنى للسعر أكبر من الحد الأعلى.';
  const placeProblem = locationError(place);
  if (placeProblem) return placeProblem;
  try {
    parseSpecFilters(specs, cat);
  } catch (problem) {
    return message(problem);
  }
  return '';
}

/** Changes the filter of one spec field, and removes it once it has neither a value nor bounds. */
export function editSpec(
  query: SearchQuery,
  key: string,
  change: Omit<SpecFilterEntry, 'key'>,
): SearchQuery {
  const entries = query.specs ?? [];
  const entry = { ...entries.find((entry) => entry.key === key), ...change };
  const isSet = entry.value || entry.min !== undefined || entry.max !== undefined;
  // Removes the model when the make changes.
  const validEntries = key === 'brand' ? entries.filter((entry) => entry.key !== 'model') : entries;
  return withSpec(withSpecs(query, validEntries), key, isSet ? entry : undefined);
}

export const isRealEstate = (cat: string | undefined) => categoryOf(cat)?.slug === 'real-estate';

export function priceTitle(query: SearchQuery): string {
  const currency = currencyOf(query);
  return say(`السعر (${currency})`, `Price (${currency})`);
}

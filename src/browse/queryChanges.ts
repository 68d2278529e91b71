import { categoryOf } from '@/classifieds/categories';
import type { LocationScope } from '@/locale/locationScope';

import { LOCATION_KEYS, withoutLocation, type SearchQuery } from './query';
import type { SpecFilterEntry } from './specFilters';

// All controls change a query with these functions, so that a rule about several filters is written once.
// Each returns a new query on its first page, with its keys in a fixed order: equal filters make an equal
// search, in whatever order they were set.

/** Changes the newest query with a function, so that two quick taps both count. */
export type Edit = (change: (query: SearchQuery) => SearchQuery) => void;

const KEY_ORDER: readonly (keyof SearchQuery)[] = [
  'country',
  'q',
  'cat',
  ...LOCATION_KEYS,
  'min',
  'max',
  'condition',
  'specs',
  'propertyType',
  'rooms',
  'accountType',
  'minRating',
  'seller',
  'verified',
  'featured',
  'photos',
  'negotiable',
  'free',
  'swap',
  'auction',
  'delivery',
  'days',
  'sort',
];

/**
 * Sets keys, and removes those given as undefined, '' or 0: a limit of 0 means no limit. NaN stays, so that an
 * invalid number is reported.
 */
export function patch(query: SearchQuery, changes: SearchQuery): SearchQuery {
  const changed: SearchQuery = { ...query, ...changes };
  const isSet = (key: keyof SearchQuery) => {
    const value = changed[key];
    const isCoordinate = key === 'lat' || key === 'lng';
    return Boolean(value) || (isCoordinate && value === 0) || Number.isNaN(value);
  };
  return Object.fromEntries(KEY_ORDER.filter(isSet).map((key) => [key, changed[key]]));
}

/**
 * Sets the category or subcategory; undefined means all. Spec filters are removed. Rooms and property type
 * stay if the category remains the same.
 */
export function withCategory(query: SearchQuery, cat: string | undefined): SearchQuery {
  const category = categoryOf(cat);
  const keepsCategory = category !== undefined && category === categoryOf(query.cat);
  return patch(query, {
    cat,
    specs: undefined,
    ...(!keepsCategory && { propertyType: undefined, rooms: undefined }),
  });
}

export function withPlace(query: SearchQuery, place: LocationScope): SearchQuery {
  return patch(withoutLocation(query), place);
}

/** Sets the spec filter of one field, or removes it. */
export function withSpec(
  query: SearchQuery,
  key: string,
  entry?: Omit<SpecFilterEntry, 'key'>,
): SearchQuery {
  const otherEntries = (query.specs ?? []).filter((spec) => spec.key !== key);
  return withSpecs(query, entry ? [...otherEntries, { key, ...entry }] : otherEntries);
}

export function withSpecs(query: SearchQuery, entries: readonly SpecFilterEntry[]): SearchQuery {
  return patch(query, { specs: entries.length ? entries : undefined });
}

/** The query after "clear all": only the text, the market and the location stay. */
export function withoutFilters(query: SearchQuery): SearchQuery {
  const { country, q } = query;
  const place = Object.fromEntries(LOCATION_KEYS.map((key) => [key, query[key]]));
  return patch({}, { country, q, ...place });
}

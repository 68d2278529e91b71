import { categoryOf } from '@/classifieds/categories';
import type { LocationScope } from '@/locale/locationScope';

import { LOCATION_KEYS, withoutLocation, type SearchQuery } from './query';
import type { SpecFilterEntry } from './specFilters';

// Every control changes a query through these moves, so a rule about what belongs together is
// written once. Each gives a new query, on its first page and with its keys in one order: the same
// filters make the same search, in whatever order they were set.

/** Changes a search from what it has become by then: two quick taps both count. */
export type Edit = (change: (now: SearchQuery) => SearchQuery) => void;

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

/** Sets keys, and removes those given as undefined, '' or 0: a bound of 0 is no bound. */
export function patch(query: SearchQuery, changes: SearchQuery): SearchQuery {
  const all: SearchQuery = { ...query, ...changes };
  return Object.fromEntries(
    KEY_ORDER.flatMap((key) => {
      const value = all[key];
      const isCoordinate = value === 0 && (key === 'lat' || key === 'lng');
      return value || isCoordinate || Number.isNaN(value) ? [[key, value]] : [];
    }),
  );
}

/**
 * Chooses a category, a subcategory or, with nothing, all of them. Spec filters belong to one
 * choice; rooms and property type hold as long as the search stays in the same category.
 */
export function withCategory(query: SearchQuery, cat: string | undefined): SearchQuery {
  const stays = cat && query.cat && categoryOf(cat) && categoryOf(cat) === categoryOf(query.cat);
  return patch(query, {
    cat,
    specs: undefined,
    ...(!stays && { propertyType: undefined, rooms: undefined }),
  });
}

/** Looks somewhere else: nothing of the place before stays. */
export function withPlace(query: SearchQuery, place: LocationScope): SearchQuery {
  return patch(withoutLocation(query), place);
}

/** Sets the spec filter of one field, or removes it. */
export function withSpec(
  query: SearchQuery,
  key: string,
  entry?: Omit<SpecFilterEntry, 'key'>,
): SearchQuery {
  const others = (query.specs ?? []).filter((other) => other.key !== key);
  return withSpecs(query, entry ? [...others, { key, ...entry }] : others);
}

export function withSpecs(query: SearchQuery, entries: readonly SpecFilterEntry[]): SearchQuery {
  return patch(query, { specs: entries.length ? entries : undefined });
}

/** What "clear all" leaves: the words, the market and the place. */
export function withoutFilters(query: SearchQuery): SearchQuery {
  const { country, q } = query;
  const place = Object.fromEntries(LOCATION_KEYS.map((key) => [key, query[key]]));
  return patch({}, { country, q, ...place });
}

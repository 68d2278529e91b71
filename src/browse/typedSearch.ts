import { categoryOf } from '@/classifieds/categories';
import { STATIC_FX } from '@/classifieds/prices';
import type { CatalogMeta } from '@/core/wire/meta';
import type { LocationScope } from '@/locale/locationScope';
import { marketOf, regions } from '@/locale/markets';

import { naturalSearch, type TypedSearch } from './freeText';
import { isSearchActive, LOCATION_KEYS, type SearchQuery } from './query';
import { patch, withCategory, withPlace } from './queryChanges';

/** The filters found in the typed text. They are removed when that text is replaced. */
export interface FoundFilters {
  cat?: string;
  max?: number;
  place?: LocationScope;
}

interface TypedContext {
  /** The filters found in the previous text. */
  oldFilters?: FoundFilters;
  /** The user's browsing location. */
  home?: LocationScope;
  /** Treats names of other categories as search words, which don't change the category. */
  staysInCategory?: boolean;
}

/** Replaces a search's text and the filters found in it. Filters that the user set stay. */
export function withTyped(
  query: SearchQuery,
  typed: string,
  { cats, govs }: CatalogMeta,
  { oldFilters = {}, home = {}, staysInCategory = false }: TypedContext = {},
): { query: SearchQuery; foundFilters: FoundFilters } {
  const own = categoryOf(query.cat)?.slug;
  // `govs` has the places of Egypt only.
  const places = query.country === 'EG' ? govs : [];
  const asked = naturalSearch(typed, {
    cats: staysInCategory ? cats.filter(({ slug }) => slug === own) : cats,
    govs: places,
  });
  // The category counts only if no other words are left: a "car seat" isn't a car.
  const read =
    asked.q && !staysInCategory ? naturalSearch(typed, { cats: [], govs: places }) : asked;
  const { cat } = read;
  const { q, max } = hasYear(read, query.country) ? { q: typed.trim() } : read;
  // The filters that the user set stay, except for the category if the text names another one.
  const leaves = asked.cat && asked.cat !== own;
  const ownCat = leaves || query.cat === oldFilters.cat ? undefined : query.cat;
  const ownMax = query.max === oldFilters.max ? undefined : query.max;
  const foundFilters: FoundFilters = {
    ...(cat && cat !== ownCat && !staysInCategory && { cat }),
    ...(max && max !== ownMax && { max }),
  };
  let next = patch(query, { q, max: foundFilters.max ?? ownMax });
  const category = foundFilters.cat ?? ownCat;
  if (category !== query.cat) next = withCategory(next, category);

  const place = placeOf(read, govs);
  if (place) {
    foundFilters.place = place;
    next = withPlace(next, place);
  } else if (oldFilters.place && isIn(query, oldFilters.place)) {
    next = withPlace(next, home);
  }
  // If no filter or text is left, for example after a place's name alone, the text is searched for.
  if (!isSearchActive(next)) next = patch(next, { q: typed.trim() });
  return { query: next, foundFilters };
}

/**
 * True if the number in the text is a year, as in "عربية تحت 2015". No car costs so little, except in currencies
 * that are worth more than a dollar.
 */
function hasYear({ cat, q, max }: TypedSearch, country: SearchQuery['country']): boolean {
  const unitsPerDollar = STATIC_FX[regions[marketOf(country)].currency]!;
  return unitsPerDollar > 1 && cat === 'cars' && !q && /^(19|20)\d\d$/.test(String(max));
}

/** The location of the city or governorate that the text names. */
function placeOf({ city, gov }: TypedSearch, govs: CatalogMeta['govs']): LocationScope | undefined {
  const governorate = govs.find(
    ({ id, cities }) => id === gov || cities.some((place) => place.id === city),
  );
  if (!governorate) return undefined;
  const { lat, lng } = governorate.cities.find(({ id }) => id === city) ?? {};
  return patch({}, { gov: governorate.id, city, lat, lng, src: 'city' });
}

/** True if the search still has the filters found in the text. */
export function stillHas(query: SearchQuery, { cat, max, place }: FoundFilters): boolean {
  return (
    (!cat || query.cat === cat) && (!max || query.max === max) && (!place || isIn(query, place))
  );
}

const isIn = (query: SearchQuery, place: LocationScope) =>
  LOCATION_KEYS.every((key) => query[key] === place[key]);

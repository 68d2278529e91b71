import { categoryOf } from '@/classifieds/categories';
import { STATIC_FX } from '@/classifieds/prices';
import type { CatalogMeta } from '@/core/wire/meta';
import type { LocationScope } from '@/locale/locationScope';
import { marketOf, regions } from '@/locale/markets';

import { naturalSearch, type ParsedText } from './freeText';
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
export function withTypedText(
  query: SearchQuery,
  text: string,
  { cats, govs }: CatalogMeta,
  { oldFilters = {}, home = {}, staysInCategory = false }: TypedContext = {},
): { query: SearchQuery; foundFilters: FoundFilters } {
  const mainCategory = categoryOf(query.cat)?.slug;
  // `govs` has the places of Egypt only.
  const places = query.country === 'EG' ? govs : [];
  const fullReading = naturalSearch(text, {
    cats: staysInCategory ? cats.filter(({ slug }) => slug === mainCategory) : cats,
    govs: places,
  });
  // The category counts only if no other words are left: a "car seat" isn't a car.
  const reading =
    fullReading.q && !staysInCategory
      ? naturalSearch(text, { cats: [], govs: places })
      : fullReading;
  const { cat } = reading;
  const { q, max } = hasYear(reading, query.country) ? { q: text.trim() } : reading;
  // The filters that the user set stay, except for the category if the text names another one.
  const changesCategory = fullReading.cat && fullReading.cat !== mainCategory;
  const keptCat = changesCategory || query.cat === oldFilters.cat ? undefined : query.cat;
  const keptMax = query.max === oldFilters.max ? undefined : query.max;
  const foundFilters: FoundFilters = {
    ...(cat && cat !== keptCat && !staysInCategory && { cat }),
    ...(max && max !== keptMax && { max }),
  };
  let next = patch(query, { q, max: foundFilters.max ?? keptMax });
  const category = foundFilters.cat ?? keptCat;
  if (category !== query.cat) next = withCategory(next, category);

  const place = placeOf(reading, govs);
  if (place) {
    foundFilters.place = place;
    next = withPlace(next, place);
  } else if (oldFilters.place && isInPlace(query, oldFilters.place)) {
    next = withPlace(next, home);
  }
  // If no filter or text is left, for example after a place's name alone, the text is searched for.
  if (!isSearchActive(next)) next = patch(next, { q: text.trim() });
  return { query: next, foundFilters };
}

/**
 * True if the number in the text is a year, as in "عربية تحت 2015". No car costs so little, except in currencies
 * that are worth more than a dollar.
 */
function hasYear({ cat, q, max }: ParsedText, country: SearchQuery['country']): boolean {
  const unitsPerDollar = STATIC_FX[regions[marketOf(country)].currency]!;
  return unitsPerDollar > 1 && cat === 'cars' && !q && /^(19|20)\d\d$/.test(String(max));
}

/** The location of the city or governorate that the text names. */
function placeOf({ city, gov }: ParsedText, govs: CatalogMeta['govs']): LocationScope | undefined {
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
    (!cat || query.cat === cat) &&
    (!max || query.max === max) &&
    (!place || isInPlace(query, place))
  );
}

const isInPlace = (query: SearchQuery, place: LocationScope) =>
  LOCATION_KEYS.every((key) => query[key] === place[key]);

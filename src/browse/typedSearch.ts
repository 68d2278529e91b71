import { categoryOf } from '@/classifieds/categories';
import { STATIC_FX } from '@/classifieds/prices';
import type { CatalogMeta } from '@/core/wire/meta';
import type { LocationScope } from '@/locale/locationScope';
import { marketOf, regions } from '@/locale/markets';

import { naturalSearch } from './freeText';
import { isSearchActive, LOCATION_KEYS, type SearchQuery } from './query';
import { patch, withCategory, withPlace } from './queryMoves';

/** What was read out of typed words. It is part of the search, but leaves with the words. */
export interface ReadOut {
  cat?: string;
  max?: number;
  place?: LocationScope;
}

interface Around {
  /** What the words before these had said. */
  before?: ReadOut;
  /** Where somebody browses. */
  home?: LocationScope;
  /** Other categories' names are words to be found, not places to go. */
  staysInCategory?: boolean;
}

/** The search with typed words in place of its old ones. What was set by hand stays. */
export function withTyped(
  query: SearchQuery,
  typed: string,
  { cats, govs }: CatalogMeta,
  { before = {}, home = {}, staysInCategory = false }: Around = {},
): { query: SearchQuery; readOut: ReadOut } {
  const own = categoryOf(query.cat)?.slug;
  // The catalogue's places are Egypt's.
  const places = query.country === 'EG' ? govs : [];
  const asked = naturalSearch(typed, {
    cats: staysInCategory ? cats.filter(({ slug }) => slug === own) : cats,
    govs: places,
  });
  // Only alone is it the category: a car seat is no car, and neither is a child's.
  const read =
    asked.q && !staysInCategory ? naturalSearch(typed, { cats: [], govs: places }) : asked;
  const { cat, city, gov } = read;
  // "عربية تحت 2015" tells when it was made: no car costs so little, but where money is worth
  // more than dollars.
  const isYear =
    STATIC_FX[regions[marketOf(query.country)].currency]! > 1 &&
    cat === 'cars' &&
    !read.q &&
    /^(19|20)\d\d$/.test(String(read.max));
  const { q, max } = isYear ? { q: typed.trim() } : read;
  // Another category's name among the words ends the old one: no phone is looked for among cars.
  const leaves = asked.cat && asked.cat !== own;
  const ownCat = leaves || query.cat === before.cat ? undefined : query.cat;
  const ownMax = query.max === before.max ? undefined : query.max;
  const readOut: ReadOut = {
    ...(cat && cat !== ownCat && !staysInCategory && { cat }),
    ...(max && max !== ownMax && { max }),
  };
  let next = patch(query, { q, max: readOut.max ?? ownMax });
  const category = readOut.cat ?? ownCat;
  if (category !== query.cat) next = withCategory(next, category);

  const within = govs.find(({ id, cities }) => id === gov || cities.some(({ id }) => id === city));
  if (within) {
    const { lat, lng } = within.cities.find(({ id }) => id === city) ?? {};
    readOut.place = patch({}, { gov: within.id, city, lat, lng, src: 'city' });
    next = withPlace(next, readOut.place);
  } else if (before.place && isIn(query, before.place)) {
    next = withPlace(next, home);
  }
  // Nothing but a place, or small words: they are still what somebody searches for.
  if (!isSearchActive(next)) next = patch(next, { q: typed.trim() });
  return { query: next, readOut };
}

/** Whether a search still is what the words made of it. */
export function stillSays(query: SearchQuery, { cat, max, place }: ReadOut): boolean {
  return (
    (!cat || query.cat === cat) && (!max || query.max === max) && (!place || isIn(query, place))
  );
}

const isIn = (query: SearchQuery, place: LocationScope) =>
  LOCATION_KEYS.every((key) => query[key] === place[key]);

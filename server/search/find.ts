import { normalizeCondition } from '@/classifieds/condition';
import { distanceKm } from '@/lib/distance';
import { HOUR } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';
import type { PlaceEntry } from '@/locale/places';

import { CATEGORIES } from '../categories';
import type { Visitor } from '../http';
import { priceLevels } from '../priceLevels';
import { priceIn } from '../rates';
import type { Listing, State } from '../state';
import { CATEGORY_WORDS } from './phrases';
import { centreOf, filterOf, readSpecs, type Query } from './query';
import { relevance, shareInTitle } from './relevance';
import { matchLevelOf, understand, type Understood } from './understand';

export interface SearchResult {
  /** Best first. */
  items: Listing[];
  /** Whether the items are the thing that was searched for. False if they only mention it. */
  isRelevant: boolean;
  understood: Understood;
}

/** The listings that match a query. */
export function findListings(
  state: State,
  query: Query,
  visitor: Visitor,
  input = (query.q ?? '').trim(),
): SearchResult {
  const { market } = visitor;
  const understood = understand(input, market);
  const fullQuery = addFoundFilters(query, understood);
  const extraPoints = suitability(fullQuery, market);
  const isInPlace = placeTest(state, query, visitor, understood.place);
  const matches = [...state.listings.values()]
    .filter(filterOf(state, fullQuery, visitor))
    .filter(isInPlace)
    .flatMap((listing) => {
      const { score, isWanted, isInCategoryName } = relevance(understood.words, listing);
      const matchLevel = matchLevelOf(listing, understood);
      if (!score || !matchLevel) return [];
      const titlePoints = understood.cat ? 0 : shareInTitle(understood.q, listing);
      const total = score + matchLevel + titlePoints + extraPoints(listing);
      return { listing, isWanted, isInCategoryName, score: total };
    });

  // A search for fridges leaves out flats with a fridge, as long as there are fridges.
  const wantedMatches = matches.filter(({ isWanted }) => isWanted);
  const shownMatches = wantedMatches.length ? wantedMatches : matches;

  const compare = comparatorOf(state, fullQuery, market);
  // The best match comes first, unless the user chose another order.
  if (query.sort) shownMatches.sort((a, b) => compare(a.listing, b.listing));
  else shownMatches.sort((a, b) => b.score - a.score || compare(a.listing, b.listing));

  const isInCategoryName = matches.some((match) => match.isInCategoryName);
  return {
    items: shownMatches.map(({ listing }) => listing),
    isRelevant: wantedMatches.length > 0 || isInCategoryName,
    understood,
  };
}

/** Returns a function that gives a listing extra points for its subcategory, price and condition. */
function suitability(query: Query, market: MarketCode) {
  // The main subcategories of a category come first: cars before tyres, flats before garages.
  const hasMainSubs = [...CATEGORY_WORDS.values()].includes(query.cat ?? '');
  const category = hasMainSubs ? CATEGORIES.find(({ slug }) => slug === query.cat) : undefined;
  const [firstSub, secondSub] = category?.subs ?? [];
  return (listing: Listing): number => {
    let points = 0;
    if (listing.sub === firstSub?.slug) points += 2;
    if (listing.sub === secondSub?.slug) points += 1;
    // A budget of two million is for buying a flat, not for renting one.
    if (!query.max || priceIn(market, listing) * 10 >= Number(query.max)) points += 3;
    if (normalizeCondition(listing.attrs.condition) === 'يحتاج صيانة') points -= 3;
    return points;
  };
}

/** Returns a test for the place named in the search. Titles count too: movers in Cairo may live in Giza. */
function placeTest(state: State, query: Query, visitor: Visitor, place?: PlaceEntry) {
  const hasPlaceFilter = ['city', 'gov', 'areas', 'radius', 'localCity'].some((key) => query[key]);
  if (!place || hasPlaceFilter) return () => true;
  const isInPlace = filterOf(state, placeQuery(place), visitor);
  return (listing: Listing) => isInPlace(listing) || shareInTitle(place.name, listing) === 1;
}

/** Adds the filters found in the text. Filters that the user chose take precedence. */
function addFoundFilters(query: Query, { cat, min, max, rooms, specs, cheap }: Understood): Query {
  return {
    ...(cat && { cat }),
    ...(min && { min: String(min) }),
    ...(max && { max: String(max) }),
    ...(rooms && { rooms: String(rooms) }),
    ...(cheap && { sort: 'price_asc' }),
    ...query,
    ...(specs.length && { specs: JSON.stringify([...specs, ...readSpecs(query.specs)]) }),
  };
}

function placeQuery({ gov, city, name }: PlaceEntry): Query {
  if (city) return { city: String(city) };
  return gov ? { gov: String(gov) } : { localCity: name };
}

type Comparator = (a: Listing, b: Listing) => number;

const newestFirst: Comparator = (a, b) => b.createdAt - a.createdAt || b.id - a.id;

function comparatorOf(state: State, query: Query, market: MarketCode): Comparator {
  const orderBy = (value: (listing: Listing) => number): Comparator => {
    return (a, b) => value(a) - value(b) || newestFirst(a, b);
  };
  const centre = centreOf(query);
  switch (query.sort) {
    case 'new_only':
      return newestFirst;
    case 'price_asc':
      return orderBy((listing) => priceIn(market, listing));
    case 'price_desc':
      return orderBy((listing) => -priceIn(market, listing));
    case 'popular':
      return orderBy(({ views }) => -views);
    case 'near':
      return centre ? orderBy(({ place }) => distanceKm(centre, place)) : newestFirst;
    case 'deals': {
      const priceLevelOf = priceLevels(state);
      return orderBy((listing) => {
        const level = priceLevelOf(listing);
        return level && level.count > 1 ? listing.price / level.average : 1;
      });
    }
    default:
      return orderBy(({ featured, promotion, createdAt }) => {
        const headStart = (featured ? 2 : 0) + (promotion ? 1 : 0);
        return -createdAt - headStart * 12 * HOUR;
      });
  }
}

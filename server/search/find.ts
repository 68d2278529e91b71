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
import { shareInTitle, relevance } from './relevance';
import { agreement, understand, type Understood } from './understand';

export interface Found {
  /** Best first. */
  items: Listing[];
  /** Whether the items are the thing that was searched for. False if they only mention it. */
  isRelevant: boolean;
  understood: Understood;
}

/** The listings that match a query. */
export function find(
  state: State,
  query: Query,
  visitor: Visitor,
  typed = (query.q ?? '').trim(),
): Found {
  const { market } = visitor;
  const understood = understand(typed, market);
  const asked = withUnderstood(query, understood);
  const suits = suitability(asked, market);
  const isThere = placeTest(state, query, visitor, understood.place);
  const answers = [...state.listings.values()]
    .filter(filterOf(state, asked, visitor))
    .filter(isThere)
    .flatMap((listing) => {
      const { score, isWanted, isInCategoryName } = relevance(understood.words, listing);
      const agrees = agreement(listing, understood);
      if (!score || !agrees) return [];
      const plain = understood.cat ? 0 : shareInTitle(understood.q, listing);
      return {
        listing,
        isWanted,
        isInCategoryName,
        score: score + agrees + plain + suits(listing),
      };
    });
  // A search for fridges leaves out flats with a fridge, as long as there are fridges.
  const those = answers.filter(({ isWanted }) => isWanted);
  const order = orderOf(state, asked, market);
  return {
    items: (those.length ? those : answers)
      .sort((a, b) => (query.sort ? 0 : b.score - a.score) || order(a.listing, b.listing))
      .map(({ listing }) => listing),
    isRelevant: those.length > 0 || answers.some(({ isInCategoryName }) => isInCategoryName),
    understood,
  };
}

/** Returns a function that gives a listing extra points for its subcategory, price and condition. */
function suitability(asked: Query, market: MarketCode) {
  // The main subcategories of a category come first: cars before tyres, flats before garages.
  const isNamed = [...CATEGORY_WORDS.values()].includes(asked.cat ?? '');
  const [first, second] =
    (isNamed && CATEGORIES.find(({ slug }) => slug === asked.cat)?.subs) || [];
  return (listing: Listing): number => {
    const main = listing.sub === first?.slug ? 2 : listing.sub === second?.slug ? 1 : 0;
    // A budget of two million is for buying a flat, not for renting one.
    const isWorthIt = !asked.max || priceIn(market, listing) * 10 >= Number(asked.max);
    const isBroken = normalizeCondition(listing.attrs.condition) === 'يحتاج صيانة';
    return main + (isWorthIt ? 3 : 0) - (isBroken ? 3 : 0);
  };
}

/** Returns a test for the place named in the search. Titles count too: movers in Cairo may live in Giza. */
function placeTest(state: State, query: Query, visitor: Visitor, place?: PlaceEntry) {
  const isChosen = ['city', 'gov', 'areas', 'radius', 'localCity'].some((key) => query[key]);
  if (!place || isChosen) return () => true;
  const isIn = filterOf(state, placeQuery(place), visitor);
  return (listing: Listing) => isIn(listing) || shareInTitle(place.name, listing) === 1;
}

/** Adds the filters found in the text. Filters that the user chose take precedence. */
function withUnderstood(query: Query, { cat, min, max, rooms, specs, cheap }: Understood): Query {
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

const placeQuery = ({ gov, city, name }: PlaceEntry): Query =>
  city ? { city: String(city) } : gov ? { gov: String(gov) } : { localCity: name };

type Order = (a: Listing, b: Listing) => number;

const newest: Order = (a, b) => b.createdAt - a.createdAt || b.id - a.id;

function orderOf(state: State, query: Query, market: MarketCode): Order {
  const by = (value: (listing: Listing) => number): Order => {
    return (a, b) => value(a) - value(b) || newest(a, b);
  };
  const centre = centreOf(query);
  switch (query.sort) {
    case 'new_only':
      return newest;
    case 'price_asc':
      return by((listing) => priceIn(market, listing));
    case 'price_desc':
      return by((listing) => -priceIn(market, listing));
    case 'popular':
      return by(({ views }) => -views);
    case 'near':
      return centre ? by(({ place }) => distanceKm(centre, place)) : newest;
    case 'deals': {
      const average = priceLevels(state);
      return by((listing) => {
        const level = average(listing);
        return level && level.count > 1 ? listing.price / level.average : 1;
      });
    }
    default:
      return by(({ featured, promotion, createdAt }) => {
        const head = (featured ? 2 : 0) + (promotion ? 1 : 0);
        return -createdAt - head * 12 * HOUR;
      });
  }
}

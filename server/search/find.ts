import { distanceKm } from '@/lib/distance';
import { HOUR } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';

import { CATEGORIES } from '../catalogue';
import { averages } from '../priceLevels';
import { priceIn } from '../rates';
import type { Listing, State } from '../state';
import { CATEGORY_WORDS } from './phrases';
import { centreOf, filterOf, type Query } from './query';
import { relevance } from './relevance';
import { agreement, understand, type Understood } from './understand';

const WORTH_IT = 3;

/** The listings that answer a query, best first. */
export function find(
  state: State,
  query: Query,
  market: MarketCode,
  typed = (query.q ?? '').trim(),
): { items: Listing[]; understood: Understood | null } {
  const understood = typed ? understand(typed, market) : null;
  const asked = understood ? withUnderstood(query, understood) : query;
  const fits = filterOf(state, asked, market);
  // Cars before their tyres, flats before garages: what a category is named for stands first in it.
  const isNamed = typed || [...CATEGORY_WORDS.values()].includes(query.cat ?? '');
  const [first, second] =
    (isNamed && CATEGORIES.find(({ slug }) => slug === query.cat)?.subs) || [];
  const main = ({ sub }: Listing) => (sub === first?.slug ? 2 : sub === second?.slug ? 1 : 0);
  // Who has two million looks for a flat to buy, not for one to rent.
  const worth = (listing: Listing) =>
    asked.max && priceIn(market, listing) * 10 < Number(asked.max) ? 0 : WORTH_IT;
  const answers = [...state.listings.values()].filter(fits).flatMap((listing) => {
    if (!understood) return { listing, score: main(listing) + worth(listing), itself: true };
    const agrees = agreement(listing, understood);
    const { score, itself } = relevance(understood.words, listing);
    return agrees && score
      ? { listing, score: score + agrees + main(listing) + worth(listing), itself }
      : [];
  });
  // Who looks for a fridge wants none of the flats that have one, as long as there are fridges.
  const plain = answers.filter(({ itself }) => itself);
  const order = orderOf(state, query, market);
  return {
    items: (plain.length ? plain : answers)
      .sort((a, b) => (query.sort ? 0 : b.score - a.score) || order(a.listing, b.listing))
      .map(({ listing }) => listing),
    understood,
  };
}

/** What was chosen by hand wins over what was read out of the text. */
function withUnderstood(query: Query, { cat, min, max, rooms, place }: Understood): Query {
  const placed = ['city', 'gov', 'areas', 'radius', 'localCity'].some((key) => query[key]);
  return {
    ...(cat && { cat }),
    ...(min && { min: String(min) }),
    ...(max && { max: String(max) }),
    ...(rooms && { rooms: String(rooms) }),
    ...(place && !placed && placeQuery(place)),
    ...query,
  };
}

const placeQuery = ({ gov, city, name }: { gov?: number; city?: number; name: string }): Query =>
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
      const average = averages(state);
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

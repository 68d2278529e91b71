import { Hono } from 'hono';

import { STOCK_CATEGORY } from '@/catalog/sellingOptions';
import type { FoundPage, ListingRecord } from '@/core/wire/listing';
import type { SearchSuggestion, SearchSuggestions } from '@/core/wire/search';
import { distanceKm } from '@/lib/distance';
import { HOUR } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';
import { searchPlaces } from '@/locale/places';

import { CATEGORIES } from '../catalogue';
import type { Caller } from '../http';
import { noteDemand } from '../listing/stock';
import { averages } from '../priceLevels';
import { priceIn } from '../rates';
import { recordWriter } from '../records';
import { GOVERNORATES } from '../seed/egypt';
import type { Listing, State } from '../state';
import { promotedFor } from '../studio/promoted';
import { CATEGORY_WORDS } from './phrases';
import { centreOf, filterOf, shownIn, type Query } from './query';
import { correct, rewordings } from './spelling';
import { agreement, understand, type Understood } from './understand';
import { relevance, wordsOf } from './words';

const PAGE = 20;
const PROMOTED_AT = 3;
const WORTH_IT = 3;

/** The search of listings, and the suggestions while somebody types. */
export function search(state: State): Hono<Caller> {
  const active = (market: MarketCode) =>
    [...state.listings.values()].filter(
      (listing) => listing.status === 'active' && shownIn(market)(listing),
    );

  return new Hono<Caller>()
    .get('/api/m/listings', (call) => {
      const market = call.get('market');
      const query = call.req.query();
      const typed = (query.q ?? '').trim();

      let found = find(state, query, market, typed);
      const reworded = found.items.length
        ? undefined
        : rewordings(typed, market, active(market)).find(
            (text) => find(state, query, market, text).items.length,
          );
      if (reworded) found = find(state, query, market, reworded);

      const total = found.items.length;
      if (total === 0 && query.cat === STOCK_CATEGORY) noteDemand(state, market);
      if (query.count) return call.json({ total });
      const page = Math.max(1, Math.floor(Number(query.page)) || 1);
      const { chips = [], q = typed } = found.understood ?? {};
      return call.json({
        items: withPromoted(
          found.items
            .slice((page - 1) * PAGE, page * PAGE)
            .map(recordWriter(state, call.get('viewer'), centreOf(query))),
          total > 0 && page === 1 && typed && !query.sort
            ? promotedFor(state, market, typed)
            : undefined,
        ),
        page,
        pages: Math.max(1, Math.ceil(total / PAGE)),
        total,
        parsed: chips.length ? { chips, q } : null,
        didYouMean: reworded ?? null,
        corrected: reworded !== undefined,
        originalQuery: typed,
        ...(total === 0 && { recovery: `r${state.now().toString(36)}` }),
      } satisfies FoundPage);
    })

    .get('/api/m/search/suggest', (call) => {
      const typed = (call.req.query('q') ?? '').trim();
      const market = call.get('market');
      if (typed.length < 2) return call.json({ items: [], didYouMean: null, parsed: null });
      const listings = active(market);
      const items = suggestions(typed, market, listings);
      const { chips, q } = understand(typed, market);
      return call.json({
        items,
        didYouMean: items.length ? null : correct(typed, market, listings),
        parsed: chips.length ? { chips, q } : null,
      } satisfies SearchSuggestions);
    });
}

/** After the best answers, so that nobody takes it for one. */
const withPromoted = (items: ListingRecord[], offer: ListingRecord | undefined) =>
  offer ? items.toSpliced(PROMOTED_AT, 0, offer) : items;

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

function suggestions(typed: string, market: MarketCode, listings: Listing[]): SearchSuggestion[] {
  const words = wordsOf(typed);
  const begins = (text: string) =>
    words.every((word) => wordsOf(text).some((one) => one.startsWith(word)));

  const sections = CATEGORIES.flatMap((cat): SearchSuggestion[] => [
    ...(begins(cat.name) ? [{ kind: 'category' as const, label: cat.name, cat: cat.slug }] : []),
    ...cat.subs
      .filter((sub) => begins(sub.name))
      .map((sub) => ({
        kind: 'category' as const,
        label: sub.name,
        cat: sub.slug,
        hint: cat.name,
      })),
  ]);

  const brands = new Map<string, SearchSuggestion & { count: number }>();
  for (const { attrs, sub } of listings) {
    const brand = typeof attrs.brand === 'string' ? attrs.brand : '';
    if (!brand || !begins(brand)) continue;
    const cat = CATEGORIES.find(({ subs }) => subs.some(({ slug }) => slug === sub))!;
    const held = brands.get(`${brand} ${cat.slug}`);
    const count = (held?.count ?? 0) + 1;
    brands.set(`${brand} ${cat.slug}`, {
      kind: 'brand',
      label: brand,
      q: brand,
      cat: cat.slug,
      hint: `${cat.name} · ${count}`,
      count,
    });
  }

  const terms = [...listings]
    .sort((a, b) => b.views - a.views)
    .map(({ title }) => title.split(' ').slice(0, 2).join(' '))
    .filter((term) => begins(term) && !/\d{3}/.test(term));

  const places = searchPlaces(typed, market, GOVERNORATES, 2);
  return [
    ...sections.slice(0, 3),
    ...[...brands.values()]
      .sort((a, b) => b.count - a.count)
      .slice(0, 2)
      .map(({ count: _count, ...brand }) => brand),
    ...[...new Set(terms)]
      .slice(0, 4)
      .map((term) => ({ kind: 'term' as const, label: term, q: term })),
    ...places.map(({ name, parent }) => ({
      kind: 'place' as const,
      label: name,
      q: name,
      hint: parent,
    })),
  ].slice(0, 8);
}

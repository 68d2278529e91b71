import { matchesSpecs, type SpecFilterEntry } from '@/browse/specFilters';
import { normalizeCondition } from '@/classifieds/condition';
import { acceptsSwap, isAuction, isFree } from '@/classifieds/sellingOptions';
import { hasKey, isRecord } from '@/lib/collections';
import type { Point } from '@/lib/distance';
import { DAY } from '@/lib/durations';
import { coordinates, matchesLocation } from '@/locale/locationScope';

import { sectionOf } from '../categories';
import { refuse, type Visitor } from '../http';
import { priceIn } from '../rates';
import { isHidden, type Listing, type State } from '../state';

/** The query parameters of a search; "1" means true. */
export type Query = Record<string, string>;

/** Turns a stored search, which has numbers and booleans, into query parameters. */
export function queryOf(stored: unknown): Query {
  if (!isRecord(stored)) return {};
  return Object.fromEntries(
    Object.entries(stored)
      .filter(
        ([, value]) => value !== null && value !== undefined && value !== '' && value !== false,
      )
      .map(([key, value]) => [key, value === true ? '1' : String(value)]),
  );
}

export function centreOf(query: Query): Point | undefined {
  return coordinates(query) ? { lat: Number(query.lat), lng: Number(query.lng) } : undefined;
}

type Test = (listing: Listing) => boolean;

const PROPERTY_TYPES: Record<string, string[]> = {
  شقق: ['apartments-sale', 'apartments-rent'],
  فيلات: ['villas', 'villas-rent'],
  أراضي: ['lands', 'land-rent'],
};

/** Returns a test for all filters of a query, but not for its search text. */
export function filterOf(state: State, query: Query, visitor: Visitor): Test {
  const { market } = visitor;
  const tests: Test[] = [(listing) => listing.status === 'active', shownTo(state, visitor)];
  const when = (value: string | undefined, test: Test) => {
    if (value) tests.push(test);
  };

  when(query.place, ({ market: home }) => (home === market) === (query.place === 'local'));
  tests.push((listing) => matchesLocation(whereIs(listing), query));
  when(query.cat, ({ sub }) => sub === query.cat || sectionOf(sub).cat.slug === query.cat);
  when(query.min, (listing) => priceIn(market, listing) >= Number(query.min));
  when(query.max, (listing) => priceIn(market, listing) <= Number(query.max));
  when(query.condition, ({ attrs }) => normalizeCondition(attrs.condition) === query.condition);
  when(query.rooms, ({ attrs }) => {
    const rooms = String(attrs.rooms ?? '');
    return rooms.endsWith('+') ? Number(query.rooms) >= parseInt(rooms) : rooms === query.rooms;
  });
  when(
    query.propertyType,
    ({ sub }) =>
      hasKey(PROPERTY_TYPES, query.propertyType) &&
      PROPERTY_TYPES[query.propertyType]!.includes(sub),
  );
  when(query.seller, ({ sellerId }) => sellerId === Number(query.seller));
  when(
    query.accountType,
    ({ sellerId }) => state.accounts.get(sellerId)?.accountType === query.accountType,
  );
  when(query.verified, ({ sellerId }) => state.accounts.get(sellerId)?.verified === true);
  when(
    query.minRating,
    ({ sellerId }) => (state.accounts.get(sellerId)?.rating ?? 0) >= Number(query.minRating),
  );
  when(query.featured, ({ featured }) => featured);
  when(query.negotiable, ({ negotiable }) => negotiable);
  when(query.photos, ({ images }) => images.length > 0);
  when(query.free, ({ attrs }) => isFree(attrs));
  when(query.swap, ({ attrs }) => acceptsSwap(attrs));
  when(query.auction, ({ attrs }) => isAuction(attrs));
  when(query.delivery, ({ attrs }) =>
    String(attrs._delivery ?? '')
      .split(',')
      .includes(query.delivery!),
  );
  when(query.days, ({ createdAt }) => state.now() - createdAt <= Number(query.days) * DAY);
  const specs = readSpecs(query.specs);
  if (specs.length) tests.push(({ attrs, sub }) => matchesSpecs(attrs, specs, sub));
  return (listing) => tests.every((test) => test(listing));
}

/** Returns a test for listings that the visitor's market shows, without sellers whom they blocked. */
export function shownTo(state: State, { viewer, market }: Visitor): Test {
  return ({ market: home, attrs, sellerId }) =>
    (Array.isArray(attrs._mk) ? attrs._mk.includes(market) : home === market) &&
    !isHidden(state, viewer, sellerId);
}

/** Sellers often name their district or street only in the title. */
function whereIs({ place, attrs, title }: Listing) {
  const words = (own: unknown) => `${own ?? ''} ${title} ${place.name}`;
  return { ...place, district: words(attrs._district), street: words(attrs._street) };
}

export function readSpecs(text: string | undefined): SpecFilterEntry[] {
  if (!text) return [];
  try {
    const specs: unknown = JSON.parse(text);
    if (Array.isArray(specs) && specs.every((spec) => isRecord(spec) && spec.key)) {
      return specs as SpecFilterEntry[];
    }
  } catch {
    // Refused below, like everything else that isn't a list of filters.
  }
  return refuse(400, 'فلاتر المواصفات غير صالحة.');
}

/*
 * Turns query parameters into a single yes-or-no test for a listing. `filterOf` collects one test
 * per parameter that is set, plus those that apply to every search: status, visibility to the
 * visitor and location. Stored searches become the same string form through `queryOf`, and
 * `readSpecs` decodes the one parameter that holds JSON.
 */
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
export function queryOf(savedSearch: unknown): Query {
  if (!isRecord(savedSearch)) return {};
  // False and empty values have to go, since the text "false" would count as set. For example, {
  // free: false, swap: true, min: 0 } becomes { swap: '1', min: '0' }.
  return Object.fromEntries(
    Object.entries(savedSearch)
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
  // Only a missing or empty value skips its test. "0" is a non-empty string, so a `max` of "0"
  // still filters.
  const addTestIf = (value: string | undefined, test: Test) => {
    if (value) tests.push(test);
  };

  // "local" keeps listings whose home market is the visitor's; any other value keeps those from
  // elsewhere.
  addTestIf(
    query.place,
    ({ market: homeMarket }) => (homeMarket === market) === (query.place === 'local'),
  );
  tests.push((listing) => matchesLocation(placeWithTitle(listing), query));
  // `cat` may hold the slug of a subcategory or of a whole category.
  addTestIf(query.cat, ({ sub }) => sub === query.cat || sectionOf(sub).cat.slug === query.cat);
  addTestIf(query.min, (listing) => priceIn(market, listing) >= Number(query.min));
  addTestIf(query.max, (listing) => priceIn(market, listing) <= Number(query.max));
  addTestIf(
    query.condition,
    ({ attrs }) => normalizeCondition(attrs.condition) === query.condition,
  );
  // A listing with "5+" rooms matches a search for 5 or 6 but not for 4; one with "3" matches only
  // "3".
  addTestIf(query.rooms, ({ attrs }) => {
    const rooms = String(attrs.rooms ?? '');
    return rooms.endsWith('+') ? Number(query.rooms) >= parseInt(rooms) : rooms === query.rooms;
  });
  // A type that isn't in the table matches no listing, instead of being ignored.
  addTestIf(
    query.propertyType,
    ({ sub }) =>
      hasKey(PROPERTY_TYPES, query.propertyType) &&
      PROPERTY_TYPES[query.propertyType]!.includes(sub),
  );
  addTestIf(query.seller, ({ sellerId }) => sellerId === Number(query.seller));
  addTestIf(
    query.accountType,
    ({ sellerId }) => state.accounts.get(sellerId)?.accountType === query.accountType,
  );
  addTestIf(query.verified, ({ sellerId }) => state.accounts.get(sellerId)?.verified === true);
  addTestIf(
    query.minRating,
    ({ sellerId }) => (state.accounts.get(sellerId)?.rating ?? 0) >= Number(query.minRating),
  );
  addTestIf(query.featured, ({ featured }) => featured);
  addTestIf(query.negotiable, ({ negotiable }) => negotiable);
  addTestIf(query.photos, ({ images }) => images.length > 0);
  addTestIf(query.free, ({ attrs }) => isFree(attrs));
  addTestIf(query.swap, ({ attrs }) => acceptsSwap(attrs));
  addTestIf(query.auction, ({ attrs }) => isAuction(attrs));
  // Splitting compares whole entries, so a value that is only part of another doesn't match.
  addTestIf(query.delivery, ({ attrs }) =>
    String(attrs._delivery ?? '')
      .split(',')
      .includes(query.delivery!),
  );
  addTestIf(query.days, ({ createdAt }) => state.now() - createdAt <= Number(query.days) * DAY);
  // Parsed once while the test is built, so a malformed value is refused before any listing is
  // checked.
  const specs = readSpecs(query.specs);
  if (specs.length) tests.push(({ attrs, sub }) => matchesSpecs(attrs, specs, sub));
  return (listing) => tests.every((test) => test(listing));
}

/** Returns a test for listings that the visitor's market shows, without sellers whom they blocked. */
export function shownTo(state: State, { viewer, market }: Visitor): Test {
  // A list in `_mk` replaces the home market: if it leaves that market out, the listing isn't
  // shown there either.
  return ({ market: homeMarket, attrs, sellerId }) =>
    (Array.isArray(attrs._mk) ? attrs._mk.includes(market) : homeMarket === market) &&
    !isHidden(state, viewer, sellerId);
}

/** Sellers often name their district or street only in the title. */
function placeWithTitle({ place, attrs, title }: Listing) {
  const withTitle = (value: unknown) => `${value ?? ''} ${title} ${place.name}`;
  // The spread makes a new object, so the listing's own place keeps its district and street.
  return { ...place, district: withTitle(attrs._district), street: withTitle(attrs._street) };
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
  // Reached by broken JSON and by valid JSON of the wrong shape, such as a single object. An empty
  // list passes and adds no filter.
  return refuse(400, 'فلاتر المواصفات غير صالحة.');
}

import { DELIVERY_KEYS, type DeliveryMethod } from '@/classifieds/sellingOptions';
import { isRecord } from '@/lib/collections';
import { areaKeys, type LocationScope } from '@/locale/locationScope';
import { isMarket, type MarketCode } from '@/locale/markets';

import { parseSpecFilters, type SpecFilterEntry } from './specFilters';

const SORTS = ['new_only', 'price_asc', 'price_desc', 'deals', 'near', 'popular'] as const;
export type Sort = (typeof SORTS)[number];

const ACCOUNT_TYPES = ['individual', 'business'] as const;
const ITEM_PLACES = ['local', 'abroad'] as const;
const DAYS = [1, 7, 30] as const;

/** The text and filters of a search. A missing key means no restriction. */
export interface SearchQuery extends LocationScope {
  country?: MarketCode;
  q?: string;
  /** Slug of a category or of a subcategory. */
  cat?: string;
  min?: number;
  max?: number;
  condition?: string;
  propertyType?: string;
  rooms?: number;
  accountType?: (typeof ACCOUNT_TYPES)[number];
  /** Stars. */
  minRating?: number;
  seller?: number;
  verified?: true;
  featured?: true;
  photos?: 1;
  negotiable?: 1;
  free?: 1;
  swap?: 1;
  auction?: 1;
  delivery?: DeliveryMethod;
  /** Finds only listings published within this many days. */
  days?: (typeof DAYS)[number];
  sort?: Sort;
  /** Requests, links and saved searches may contain the spec filters as a JSON string. */
  specs?: readonly SpecFilterEntry[];
  /** The page of results to load. It isn't part of the search itself. */
  page?: number;
}

export const LOCATION_KEYS = [
  'gov',
  'city',
  'lat',
  'lng',
  'radius',
  'district',
  'street',
  'localCity',
  'region',
  'areas',
  'place',
  'label',
  'src',
] as const satisfies readonly (keyof LocationScope)[];

/** True if the search is limited to a place. Coordinates alone only serve to measure distances. */
export function hasLocation(query: SearchQuery): boolean {
  return LOCATION_KEYS.some(
    (key) => !['lat', 'lng', 'label', 'src'].includes(key) && Boolean(query[key]),
  );
}

export function withoutLocation(query: SearchQuery): SearchQuery {
  const remaining = { ...query };
  for (const key of LOCATION_KEYS) delete remaining[key];
  return remaining;
}

const SINGLE_FILTERS = [
  'cat',
  'condition',
  'sort',
  'days',
  'accountType',
  'verified',
  'minRating',
  'rooms',
  'propertyType',
  'seller',
  'photos',
  'negotiable',
  'free',
  'swap',
  'auction',
  'delivery',
] as const satisfies readonly (keyof SearchQuery)[];

/** The number of filters set. The location isn't one of them. */
export function activeFilterCount(query: SearchQuery): number {
  const priceCount = query.min || query.max ? 1 : 0;
  const singleCount = SINGLE_FILTERS.filter((key) => query[key]).length;
  return priceCount + singleCount + (query.specs?.length ?? 0);
}

/** True if there is a text or a filter. With only a market and a location, the user is just browsing. */
export function isSearchActive(query: SearchQuery | null | undefined): query is SearchQuery {
  return !!query && (Boolean(query.q?.trim()) || activeFilterCount(query) > 0);
}

/** The query without its page and empty values. Its JSON identifies the search in caches and routes. */
export function compactSearch(query: SearchQuery): SearchQuery {
  return Object.fromEntries(
    Object.entries(query).filter(
      ([key, value]) =>
        key !== 'page' && value !== undefined && value !== null && value !== '' && value !== false,
    ),
  );
}

export const searchKeyOf = (query: SearchQuery) => JSON.stringify(compactSearch(query));

// Queries from outside

const MAX_LENGTHS: Record<string, number> = {
  q: 200,
  cat: 80,
  condition: 40,
  propertyType: 60,
  district: 120,
  street: 120,
  localCity: 120,
  region: 120,
};

type Bounds = [low: number, high: number, whole?: 'whole'];
const NUMBER_BOUNDS: Record<string, Bounds> = {
  gov: [1, 1e6, 'whole'],
  city: [1, 1e9, 'whole'],
  seller: [1, 1e12, 'whole'],
  page: [1, 1000, 'whole'],
  rooms: [0, 50, 'whole'],
  min: [0, 1e12],
  max: [0, 1e12],
  minRating: [0, 5],
  radius: [1, 500],
  lat: [-90, 90],
  lng: [-180, 180],
};

const CHOICES: Record<string, readonly string[]> = {
  accountType: ACCOUNT_TYPES,
  sort: SORTS,
  place: ITEM_PLACES,
  delivery: DELIVERY_KEYS,
};

/** Removes invalid values from a query that comes from outside. Null if it isn't an object. */
export function sanitizeListParams(input: unknown): SearchQuery | null {
  if (!isPlainRecord(input)) return null;
  const valid: Record<string, unknown> = {};
  for (const [key, longest] of Object.entries(MAX_LENGTHS)) {
    const text = input[key];
    if (typeof text === 'string' && text.trim() && text.length <= longest) valid[key] = text.trim();
  }
  for (const [key, bounds] of Object.entries(NUMBER_BOUNDS)) {
    const number = numberWithin(input[key], bounds);
    if (number !== undefined) valid[key] = number;
  }
  if (isMarket(input.country)) valid.country = input.country;
  for (const [key, choices] of Object.entries(CHOICES)) {
    if (choices.includes(input[key] as string)) valid[key] = input[key];
  }
  for (const key of ['verified', 'featured']) if (input[key] === true) valid[key] = true;
  for (const key of ['free', 'swap', 'auction', 'photos', 'negotiable']) {
    if ([1, true, '1'].includes(input[key] as number)) valid[key] = 1;
  }
  const areas = areaKeys(input.areas).join('|');
  if (areas) valid.areas = areas;
  const specs = validSpecs(input.specs, valid.cat);
  if (specs) valid.specs = specs;
  const days = DAYS.find((choice) => input.days === choice || input.days === String(choice));
  if (days) valid.days = days;
  if (valid.lat === undefined || valid.lng === undefined) {
    delete valid.lat;
    delete valid.lng;
  }
  return valid;
}

export function parseSavedQuery(text: unknown): SearchQuery | null {
  if (typeof text !== 'string' || text.length > 6000) return null;
  try {
    return sanitizeListParams(JSON.parse(text));
  } catch {
    return null;
  }
}

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (!isRecord(value)) return false;
  const parent: unknown = Object.getPrototypeOf(value);
  // Also accepts plain objects of another JavaScript realm, which tests and routers create.
  return parent === null || Object.getPrototypeOf(parent) === null;
}

/** The number if it is within the bounds. Blank text isn't a number, though `Number(' ')` is 0. */
function numberWithin(value: unknown, [low, high, isWhole]: Bounds): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  if (typeof number !== 'number' || !(number >= low && number <= high)) return undefined;
  return isWhole && !Number.isInteger(number) ? undefined : number;
}

function validSpecs(specs: unknown, cat: unknown): SpecFilterEntry[] | undefined {
  try {
    return specs ? parseSpecFilters(specs, cat) : undefined;
  } catch {
    return undefined;
  }
}

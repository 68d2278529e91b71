import { isRecord, labelOf } from '@/lib/collections';
import { asciiDigits } from '@/lib/digits';
import { locationParams } from '@/locale/locationScope';
import { isMarket } from '@/locale/markets';
import { searchText } from '@/locale/searchText';

import { type SearchQuery } from './query';
import { parseSpecFilters } from './specFilters';

// Search in the product catalogue, where a product has offers from several sellers.

/** Matches email addresses, links and phone numbers. Searches that contain one are refused. */
const PRIVATE_DATA = /[@:/]|\d[\d\s()+-]{6,}\d/;

/** Validates a catalogue search; undefined if it can't be used. */
export function productSearch(raw: unknown): SearchQuery | undefined {
  if (!isRecord(raw)) return undefined;
  const typedText = asciiDigits(String(raw.q ?? '').trim());
  const q = searchText(typedText);
  if (typedText.length > 80 || q.length < 2 || PRIVATE_DATA.test(typedText)) return undefined;

  const query: Record<string, unknown> = {
    ...locationParams(raw),
    q,
    country: isMarket(raw.country) ? raw.country : 'EG',
  };
  for (const key of ['cat', 'condition', 'propertyType']) {
    const text = raw[key];
    if (typeof text === 'string' && text) query[key] = text.slice(0, 80);
  }
  for (const key of ['gov', 'city', 'min', 'max', 'minRating', 'rooms', 'seller']) {
    const number = Number(raw[key]);
    if (number > 0 && number < Infinity) query[key] = number;
  }
  for (const key of ['featured', 'verified']) {
    if (raw[key] === true || raw[key] === '1') query[key] = true;
  }
  if (raw.sort === 'deals') query.sort = 'deals';
  if (raw.specs) {
    try {
      query.specs = parseSpecFilters(raw.specs, query.cat);
    } catch {
      return undefined;
    }
  }
  return query;
}

/** A key that is equal for equal queries, whatever the order of their fields. */
export function searchKey(query: object): string {
  const entries = Object.entries(query).sort(([a], [b]) => a.localeCompare(b));
  return JSON.stringify(Object.fromEntries(entries));
}

/** True if the text contains every word of the query, and the query isn't empty. */
export function matchesProduct(query: string, text: string): boolean {
  const words = searchText(query).split(' ').filter(Boolean);
  const productText = searchText(text);
  return words.length > 0 && words.every((word) => productText.includes(word));
}

export interface CatalogOffer {
  title: string;
  country: string;
  seller: number;
  /** In minor units. */
  price: number;
  condition: string;
}

export interface CatalogProduct {
  category: string;
  brand: string;
  model: string;
}

interface SellerFacts {
  city?: number;
  gov?: number;
  verified?: boolean;
}

const CONDITIONS: Record<string, string> = { جديد: 'new', مستعمل: 'used', مجدد: 'refurbished' };

/** Filters that offers have no data for. A search with one of them finds no offers. */
const UNKNOWN_OF_OFFERS = [
  'featured',
  'minRating',
  'rooms',
  'propertyType',
  'radius',
  'district',
  'street',
  'localCity',
  'region',
] as const satisfies readonly (keyof SearchQuery)[];

export function matchesCatalogSearch(
  query: SearchQuery,
  offer: CatalogOffer,
  { category, brand, model }: CatalogProduct,
  seller: SellerFacts = {},
): boolean {
  const { q, condition, min = 0, max = Infinity, specs } = query;
  const price = offer.price / 100;
  const matches = (filter: unknown, value: unknown) => !filter || filter === value;
  return (
    matches(query.country, offer.country) &&
    matches(query.cat, category) &&
    matches(query.seller, offer.seller) &&
    (!q || matchesProduct(q, [offer.title, brand, model].join(' '))) &&
    price >= min &&
    price <= max &&
    matches(query.city, seller.city) &&
    matches(query.gov, seller.gov) &&
    matches(query.verified, seller.verified) &&
    matches(condition && labelOf(CONDITIONS, condition), offer.condition) &&
    !specs?.length &&
    query.sort !== 'deals' &&
    !UNKNOWN_OF_OFFERS.some((key) => query[key])
  );
}

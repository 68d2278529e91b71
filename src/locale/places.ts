import type { MetaGovernorate } from '@/core/wire/meta';
import { distanceKm, type Point } from '@/lib/distance';
import { average } from '@/lib/figures';

import { EG_ENGLISH, MARKET_CITIES, type MarketCity } from './cities';
import { MARKETS, regions, type MarketCode } from './markets';
import { searchText } from './searchText';

/** A place the app knows: an Egyptian governorate or city, or a city of another market. */
export interface PlaceEntry extends Point {
  market: MarketCode;
  key: string;
  name: string;
  parent: string;
  gov?: number;
  city?: number;
  en?: string;
}

/** The greatest distance at which a point still counts as near a known place. */
export const NEAR_LIMIT_KM = 60;

/** Returns the cities of a market other than Egypt, at least its main one. */
export function marketCities(market: MarketCode): readonly MarketCity[] {
  const { city, name, lat, lng } = regions[market];
  return MARKET_CITIES[market] ?? [{ name: city, en: city, region: name, lat, lng }];
}

/** Whether a market has several places to choose from. For many only the main city is known. */
export const hasSeveralPlaces = (market: MarketCode): boolean =>
  market === 'EG' || marketCities(market).length > 1;

export function findMarketCity(market: MarketCode, text: unknown): MarketCity | undefined {
  if (typeof text !== 'string') return undefined;
  const name = text.trim();
  return marketCities(market).find((city) => city.name === name);
}

export function placesFor(market: MarketCode, govs: readonly MetaGovernorate[] = []): PlaceEntry[] {
  if (market !== 'EG') {
    return marketCities(market).map(({ name, en, region, lat, lng }) => ({
      market,
      key: name,
      name,
      parent: region,
      lat,
      lng,
      en,
    }));
  }
  return govs
    .filter(({ cities }) => cities.length > 0)
    .flatMap(({ id: gov, name, cities }) => [
      {
        market,
        key: `g${gov}`,
        name,
        parent: regions.EG.name,
        lat: average(cities.map(({ lat }) => lat)),
        lng: average(cities.map(({ lng }) => lng)),
        gov,
        en: EG_ENGLISH.get(name),
      },
      ...cities.map((city) => ({
        market,
        key: String(city.id),
        name: city.name,
        parent: name,
        lat: city.lat,
        lng: city.lng,
        gov,
        city: city.id,
        en: EG_ENGLISH.get(city.name),
      })),
    ]);
}

/** Whether the place is a governorate, whose position is only the average of its cities. */
const isGovernorate = ({ market, city }: PlaceEntry) => market === 'EG' && city === undefined;

export function nearestPlace(
  point: Point,
  market: MarketCode,
  govs: readonly MetaGovernorate[] = [],
): { place: PlaceEntry; km: number } | null {
  const places = placesFor(market, govs).filter((place) => !isGovernorate(place));
  return nearest(places.map((place) => ({ place, km: distanceKm(point, place) })));
}

function nearest<T extends { km: number }>(entries: T[]): T | null {
  return entries.reduce<T | null>(
    (best, entry) => (best && best.km <= entry.km ? best : entry),
    null,
  );
}

/** Each market's lowest and highest latitude, then longitude. In overlaps the nearest known place decides. */
const MARKET_BOUNDS: Record<MarketCode, readonly [number, number, number, number]> = {
  EG: [22, 31.7, 24.7, 36.9],
  SA: [16.3, 32.2, 34.5, 55.7],
  AE: [22.6, 26.1, 51.5, 56.4],
  KW: [28.5, 30.1, 46.5, 48.5],
  QA: [24.4, 26.2, 50.7, 51.7],
  BH: [25.7, 26.4, 50.3, 50.9],
  OM: [16.6, 26.4, 52, 59.9],
  JO: [29.1, 33.4, 34.9, 39.3],
  LB: [33, 34.7, 35.1, 36.7],
  SY: [32.3, 37.4, 35.6, 42.4],
  IQ: [29, 37.4, 38.8, 48.6],
  PS: [31.2, 32.6, 34.2, 35.6],
  YE: [12.1, 19, 42.5, 54.6],
  LY: [19.5, 33.2, 9.3, 25.2],
  TN: [30.2, 37.6, 7.5, 11.6],
  DZ: [18.9, 37.1, -8.7, 12],
  MA: [21.3, 35.95, -17.1, -1],
  MR: [14.7, 27.3, -17.1, -4.8],
  SD: [8.6, 22.3, 21.8, 38.6],
  SO: [-1.7, 12, 40.9, 51.5],
  DJ: [10.9, 12.8, 41.7, 43.5],
  KM: [-12.5, -11.3, 43.2, 44.6],
};

/**
 * More towns for `detectMarket`, in markets of which only the main city is known. They are chosen so that
 * nearly everybody is nearest to a town of their own market. An additional town could break that across the
 * border.
 */
const TOWNS: Partial<Record<MarketCode, readonly Point[]>> = {
  LB: [{ lat: 33.85, lng: 35.9 }], // زحلة
  SY: [
    { lat: 34.23, lng: 37.24 }, // القريتين
    { lat: 32.75, lng: 36.13 }, // داعل
  ],
  IQ: [{ lat: 30.04, lng: 47.92 }], // أم قصر
  PS: [
    { lat: 31.3, lng: 34.24 }, // رفح
    { lat: 32.22, lng: 35.25 }, // نابلس
  ],
  YE: [{ lat: 16.94, lng: 43.76 }], // صعدة
  TN: [{ lat: 33.81, lng: 10.99 }], // ميدون
  DZ: [{ lat: 37.01, lng: 6.56 }], // القل
  MA: [{ lat: 31.51, lng: -5.53 }], // تنغير
  MR: [{ lat: 18.55, lng: -11.43 }], // تجكجة
  SD: [{ lat: 18.84, lng: 36.84 }], // سنكات
};

/**
 * Returns the market of a point, or null if it is far from all of them. Without a known place nearby,
 * the user's own market wins if the point may lie in it.
 */
export function detectMarket(
  point: Point,
  govs: readonly MetaGovernorate[] = [],
  userMarket?: MarketCode,
): MarketCode | null {
  const possibleMarkets = MARKETS.filter((market) => {
    const [south, north, west, east] = MARKET_BOUNDS[market];
    return point.lat >= south && point.lat <= north && point.lng >= west && point.lng <= east;
  });
  if (possibleMarkets.length === 1) return possibleMarkets[0] ?? null;

  const candidates = possibleMarkets.length ? possibleMarkets : MARKETS;
  const best = nearest(
    candidates.map((market) => ({ market, km: kmToMarket(point, market, govs) })),
  );
  if (!best) return null;
  if (userMarket && possibleMarkets.includes(userMarket) && best.km > NEAR_LIMIT_KM)
    return userMarket;
  return possibleMarkets.length || best.km < 150 ? best.market : null;
}

/** The distance to the nearest place that is known in the market. */
function kmToMarket(point: Point, market: MarketCode, govs: readonly MetaGovernorate[]): number {
  const placeKm = nearestPlace(point, market, govs)?.km ?? distanceKm(point, regions[market]);
  const townKms = (TOWNS[market] ?? []).map((town) => distanceKm(point, town));
  return Math.min(placeKm, ...townKms);
}

/** Places whose name, English name or region holds the query, best match first. */
export function searchPlaces(
  query: string,
  market: MarketCode,
  govs: readonly MetaGovernorate[] = [],
  limit = 8,
): PlaceEntry[] {
  const plainQuery = withoutArticles(query);
  if (plainQuery.length < 2) return [];
  const queryText = foldTa(plainQuery);
  return placesFor(market, govs)
    .flatMap((place) => {
      const rank = matchRank(place, queryText);
      if (rank === null) return [];
      // Lists a city before the governorate of the same name.
      return { place, rank: isGovernorate(place) ? rank + 0.5 : rank };
    })
    .sort((a, b) => a.rank - b.rank || a.place.name.length - b.place.name.length)
    .slice(0, limit)
    .map(({ place }) => place);
}

/** 0 for the best match; null if the place doesn't match. */
function matchRank({ name, en = '', parent }: PlaceEntry, queryText: string): number | null {
  const names = [placeText(name), en.toLowerCase()];
  if (names.includes(queryText)) return 0;
  if (names.some((placeName) => placeName.startsWith(queryText))) return 1;
  if (names.some((placeName) => placeName.includes(queryText))) return 2;
  return placeText(parent).includes(queryText) ? 3 : null;
}

const withoutArticles = (text: string) =>
  searchText(text).replace(/^ال/, '').replace(/\s+ال/g, ' ');
const foldTa = (text: string) => text.replace(/[ةه]/g, 'ه');
const placeText = (text: string) => foldTa(withoutArticles(text));

import type { MetaGovernorate } from '@/core/wire/meta';
import type { Point } from '@/lib/distance';
import {
  areaKeys,
  clampRadius,
  coordinates,
  DEFAULT_RADIUS,
  MAX_AREAS,
  type LocationScope,
} from '@/locale/locationScope';
import type { MarketCode } from '@/locale/markets';
import { findMarketCity, NEAR_LIMIT_KM, nearestPlace, placesFor } from '@/locale/places';

import { LOCATION_KEYS, type SearchQuery } from '../query';
import { patch, withPlace } from '../queryChanges';

type Govs = readonly MetaGovernorate[];

/** All query keys that belong to a search's location. */
export const PLACE_KEYS = ['country', ...LOCATION_KEYS] as const;

export const marketIn = ({ country = 'EG' }: SearchQuery): MarketCode => country;

/** True if the search is around the user's position or a saved place. */
export function isAtPoint(query: SearchQuery): boolean {
  if (!coordinates(query)) return false;
  if (query.src) return query.src !== 'city';
  // Stored searches lack `src`: their coordinates are those of the city, if they have one.
  return !query.city && !query.localCity;
}

/** True if the search has a centre, which a radius needs. */
export function hasCentre(query: SearchQuery, govs: Govs): boolean {
  if (isAtPoint(query)) return true;
  if (marketIn(query) !== 'EG') return Boolean(query.localCity) && coordinates(query);
  const gov = govs.find(({ id }) => id === query.gov);
  return gov?.cities.some(({ id }) => id === query.city) ?? false;
}

// Changes to the location of a search

/** Replaces the location. `place`, which tells whether items may be abroad, stays. */
export const withLocation = (query: SearchQuery, to: LocationScope): SearchQuery =>
  withPlace(query, { place: query.place, ...to });

/** Replaces the location, but keeps the typed district and street. */
const withNamedPlace = (query: SearchQuery, to: LocationScope): SearchQuery =>
  withLocation(query, { district: query.district, street: query.street, ...to });

export const withMarket = (query: SearchQuery, country: MarketCode): SearchQuery =>
  withLocation({ ...query, country }, {});

export const withGovernorate = (query: SearchQuery, gov: number | undefined): SearchQuery =>
  withNamedPlace(query, { gov, src: gov ? 'city' : undefined });

export function withCity(query: SearchQuery, city: number | undefined, govs: Govs): SearchQuery {
  const { gov } = query;
  const { lat, lng } =
    govs.find(({ id }) => id === gov)?.cities.find(({ id }) => id === city) ?? {};
  return withNamedPlace(query, { gov, city, lat, lng, src: 'city' });
}

/** Chooses a city outside Egypt. Only those from the list have a position. */
export function withLocalCity(query: SearchQuery, localCity: string): SearchQuery {
  const { lat, lng } = findMarketCity(marketIn(query), localCity) ?? {};
  return withNamedPlace(query, {
    localCity,
    lat,
    lng,
    src: lat === undefined ? undefined : 'city',
  });
}

/** Adds an area. Throws a message for the user if there are too many. */
export function withArea(query: SearchQuery, key: string): SearchQuery {
  const areas = areaKeys(query.areas);
  if (areas.includes(key)) return query;
  if (areas.length >= MAX_AREAS) throw new Error(`يمكن اختيار ${MAX_AREAS} مناطق بحد أقصى.`);
  return withNamedPlace(query, { areas: [...areas, key].join('|'), src: 'city' });
}

export const withoutArea = (query: SearchQuery, key: string): SearchQuery =>
  patch(query, {
    areas: areaKeys(query.areas)
      .filter((area) => area !== key)
      .join('|'),
  });

export const areaName = (key: string, market: MarketCode, govs: Govs): string =>
  placesFor(market, govs).find((place) => place.key === key)?.name ?? key;

/** Searches around a point. Its label is the nearest known place, unless one is given. */
export function aroundPoint(
  query: SearchQuery,
  { lat, lng }: Point,
  src: 'gps' | 'place',
  govs: Govs,
  label?: string,
): SearchQuery {
  const nearest = nearestPlace({ lat, lng }, marketIn(query), govs);
  const place = nearest && nearest.km <= NEAR_LIMIT_KM ? nearest.place : undefined;
  return withLocation(query, {
    lat,
    lng,
    src,
    // A radius that was chosen for a city isn't used for a point.
    radius: (query.src !== 'city' && query.radius) || DEFAULT_RADIUS,
    label: label ?? (place ? `قرب ${place.name}` : 'موقعي الحالي'),
    gov: place?.gov,
    city: place?.city,
  });
}

// Changes to the radius, in steps that grow with it

export const nextLarger = (km: number): number => clampRadius(km + stepSize(km));
export const nextSmaller = (km: number): number => clampRadius(km - stepSize(km - 1));

function stepSize(km: number): number {
  if (km < 10) return 1;
  if (km < 50) return 5;
  return km < 100 ? 10 : 25;
}

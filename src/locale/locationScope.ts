import type { MetaGovernorate } from '@/core/wire/meta';
import { uniqueBy } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import { distanceKm, type Point } from '@/lib/distance';

import { isMarket, regions } from './markets';
import { NEAR_LIMIT_KM, nearestPlace } from './places';
import { searchText } from './searchText';

/** The area of a search. Data from outside, such as a link, must go through `locationParams`. */
export interface LocationScope {
  /** Egyptian governorate and city ids. */
  gov?: number;
  city?: number;
  /** The centre, which needs both coordinates, and the radius in kilometres. */
  lat?: number;
  lng?: number;
  radius?: number;
  district?: string;
  street?: string;
  /** City and region in a market other than Egypt. */
  localCity?: string;
  region?: string;
  /** The name of the centre. */
  label?: string;
  /** Up to five `PlaceEntry` keys joined by "|". */
  areas?: string;
  /** Finds only items that are inside the market, or only those outside it. */
  place?: 'local' | 'abroad';
  /** How the centre was chosen: by the device, as a saved or searched place, as a city. */
  src?: 'gps' | 'place' | 'city';
}

type RawScope = { readonly [K in keyof LocationScope]?: unknown };

export const DEFAULT_RADIUS = 25;
export const RADIUS_CHIPS = [5, 10, 25, 50, 100] as const;
export const MIN_RADIUS = 1;
export const MAX_RADIUS = 500;
export const MAX_AREAS = 5;

const CURRENT_LOCATION = 'موقعي الحالي';

/** Reads the area of a search from a link or from storage, without its invalid values. */
export function locationParams(raw: RawScope): LocationScope {
  const hasPoint = coordinates(raw);
  const radius = numberOf(raw.radius);
  const scope: LocationScope = {
    gov: readId(raw.gov),
    city: readId(raw.city),
    lat: hasPoint ? numberOf(raw.lat) : undefined,
    lng: hasPoint ? numberOf(raw.lng) : undefined,
    radius: Number.isFinite(radius) && radius > 0 ? clampRadius(radius) : undefined,
    district: readText(raw.district),
    street: readText(raw.street),
    localCity: readText(raw.localCity),
    region: readText(raw.region),
    label: readText(raw.label),
    areas: areaKeys(raw.areas).join('|') || undefined,
    place: readChoice(raw.place, ['local', 'abroad']),
    src: readChoice(raw.src, ['gps', 'place', 'city']),
  };
  return Object.fromEntries(Object.entries(scope).filter(([, value]) => value !== undefined));
}

/** Whether the scope has a usable centre. */
export function coordinates(scope: RawScope): boolean {
  const lat = numberOf(scope.lat);
  const lng = numberOf(scope.lng);
  return Math.abs(lat) <= 90 && Math.abs(lng) <= 180;
}

/** A listing's location: the ids of Egyptian places, or names. */
interface ListingPlace extends Point {
  gov?: number | null;
  city?: number | null;
  name?: string;
  region?: string;
  district?: string;
  street?: string;
}

export function matchesLocation(listing: ListingPlace, scope: RawScope): boolean {
  const textKeys = ['region', 'district', 'street'] as const;
  return (
    isInArea(listing, scope) && textKeys.every((key) => containsText(listing[key], scope[key]))
  );
}

/** Areas take precedence over a radius, and a radius over the city at its centre. */
function isInArea(listing: ListingPlace, scope: RawScope): boolean {
  const { gov, city, name } = listing;
  const areas = areaKeys(scope.areas);
  if (areas.length) return areas.some((key) => [String(city), `g${gov}`, name].includes(key));
  const radius = numberOf(scope.radius);
  if (coordinates(scope) && radius > 0) {
    return distanceKm({ lat: numberOf(scope.lat), lng: numberOf(scope.lng) }, listing) <= radius;
  }
  if (scope.city) return city === numberOf(scope.city);
  if (scope.gov) return gov === numberOf(scope.gov);
  return containsText(name, scope.localCity);
}

const containsText = (text: unknown, part: unknown) =>
  !part || searchText(text).includes(searchText(part));

export function areaKeys(value: unknown): string[] {
  if (typeof value !== 'string') return [];
  const keys = value.split('|').map((piece) => piece.trim().slice(0, 80));
  return uniqueBy(keys.filter(Boolean), (key) => key).slice(0, MAX_AREAS);
}

export function clampRadius(km: number): number {
  if (Number.isNaN(km)) return DEFAULT_RADIUS;
  return Math.min(MAX_RADIUS, Math.max(MIN_RADIUS, Math.round(km)));
}

/** Rounds to about a hundred metres: enough for a search, but too little to find the user's home. */
export const roundCoord = (degrees: number): number => Math.round(degrees * 1000) / 1000;

export function radiusLabel(scope: RawScope): string {
  return hasRadius(scope) && coordinates(scope) ? `${scope.radius} كم` : '';
}

/** Returns an error message if the radius has no centre, else ''. */
export function locationError(scope: RawScope): string {
  return hasRadius(scope) && !coordinates(scope)
    ? 'اختر مدينة أو استخدم موقعك الحالي لتحديد مركز نطاق البحث.'
    : '';
}

export function locationLabel(
  scope: LocationScope,
  { govs }: { govs: readonly MetaGovernorate[] },
  market: string = 'EG',
): string {
  const areas = areaNames(scope.areas, govs, market);
  if (areas.length > 2) return `${areas.slice(0, 2).join('، ')} +${areas.length - 2}`;
  if (areas.length) return areas.join('، ');

  const hasPoint = coordinates(scope);
  if (hasPoint && (scope.src === 'gps' || scope.src === 'place') && scope.label) return scope.label;
  const placeName = placeNameOf(scope, govs);
  if (placeName) return placeName;
  if (!hasPoint) return regions[isMarket(market) ? market : 'EG'].name;
  if (scope.label) return scope.label;

  const nearest = isMarket(market) ? nearestPlace(scope as Point, market, govs) : null;
  return nearest && nearest.km <= NEAR_LIMIT_KM ? `قرب ${nearest.place.name}` : CURRENT_LOCATION;
}

/** The name of the chosen city or governorate. */
function placeNameOf(
  { city, gov, localCity }: LocationScope,
  govs: readonly MetaGovernorate[],
): string | undefined {
  const cityName = city && allCities(govs).find(({ id }) => id === city)?.name;
  const govName = gov && govs.find(({ id }) => id === gov)?.name;
  return cityName || govName || localCity;
}

function areaNames(areas: unknown, govs: readonly MetaGovernorate[], market: string): string[] {
  const keys = areaKeys(areas);
  if (market !== 'EG') return keys;
  return keys.flatMap(
    (key) =>
      allCities(govs).find(({ id }) => String(id) === key)?.name ??
      govs.find(({ id }) => `g${id}` === key)?.name ??
      [],
  );
}

const allCities = (govs: readonly MetaGovernorate[]) => govs.flatMap(({ cities }) => cities);

function readId(value: unknown): number | undefined {
  const id = numberOf(value);
  return Number.isInteger(id) && id > 0 ? id : undefined;
}

function readText(value: unknown): string | undefined {
  return typeof value === 'string' ? value.trim().slice(0, 100) || undefined : undefined;
}

function readChoice<T extends string>(value: unknown, choices: readonly T[]): T | undefined {
  return choices.find((choice) => choice === value);
}

const hasRadius = ({ radius }: RawScope) => Boolean(radius) && numberOf(radius) !== 0;

/*
 * Prepares positions and texts for the area guide and turns a map reply into its list of places.
 * `parseAreaGuide` rejects an unusable reply as a whole, while `placeOf` drops single elements
 * that are malformed, too far away or of no known kind. The survivors are made unique, sorted by
 * distance and cut to the limit.
 */
import type { AreaGuide, AreaGuidePlace, FacilityKind } from '@/core/wire/areaGuide';
import { isRecord, uniqueBy } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import type { Point } from '@/lib/distance';
import { ltr } from '@/lib/ltr';
import { km, validPoint } from '@/locale/geometry';
import { roundCoord } from '@/locale/locationScope';

const MAP_SITE = 'https://www.openstreetmap.org';
export const MAP_LICENCE = `${MAP_SITE}/copyright`;

/** The label of each kind, in the order of the chips. */
export const AREA_GUIDE_KINDS: Record<FacilityKind, string> = {
  school: 'مدارس',
  kindergarten: 'حضانة',
  university: 'جامعة',
  hospital: 'مستشفى',
  clinic: 'عيادة',
  pharmacy: 'صيدلية',
  supermarket: 'سوبرماركت',
  transport: 'مواصلات',
};

/** Rounds a position to about 100 metres before it is sent. Throws if it is invalid. */
export function areaPoint(lat: unknown, lng: unknown): Point {
  const [north, east] = [degrees(lat), degrees(lng)];
  // Checks the unrounded values, so a position just outside the range can't be rounded into it.
  if (!validPoint({ lat: north, lng: east })) {
    throw new Error('اختر موقعًا صالحًا على الخريطة.');
  }
  return { lat: roundCoord(north), lng: roundCoord(east) };
}

/**
 * `Number` turns null and a blank string into 0, a valid coordinate; NaN makes `validPoint` refuse
 * them.
 */
const degrees = (value: unknown) => (String(value ?? '').trim() ? Number(value) : NaN);

export const dateText = (time: string) => ltr(time.slice(0, 10));
/**
 * Cuts the text without converting time zones, so it expects a UTC time: "2026-03-01T10:00:00Z"
 * becomes "2026-03-01 10:00 UTC".
 */
export const timeText = (time: string) => ltr(`${time.slice(0, 16).replace('T', ' ')} UTC`);

const MAX_ELEMENTS = 1000;
const MAX_PLACES = 100;
const MAX_KM = 2.2;
const MAX_NAME_LENGTH = 160;

/** Reads a reply of OpenStreetMap's search, in the JSON format of the Overpass API. */
export function parseAreaGuide(
  reply: unknown,
  lat: number,
  lng: number,
  fetchedAt: string,
): AreaGuide {
  if (!isRecord(reply) || !Array.isArray(reply.elements)) {
    throw new Error('تعذر قراءة بيانات المنطقة.');
  }
  // A remark rejects the reply even if it has elements.
  if (reply.remark) throw new Error('خدمة دليل المنطقة مشغولة؛ حاول لاحقًا.');
  // The limit applies before reading, so elements that are dropped later count towards it too.
  const places = reply.elements
    .slice(0, MAX_ELEMENTS)
    .flatMap((element: unknown) => placeOf(element, { lat, lng }) ?? []);
  const dataTime = isRecord(reply.osm3s) ? reply.osm3s.timestamp_osm_base : undefined;
  // Duplicates go before sorting, so the first occurrence in the reply wins, not the nearest.
  // Cutting comes last, to keep the nearest places.
  return {
    items: uniqueBy(places, ({ id }) => id)
      .sort((a, b) => a.distance - b.distance)
      .slice(0, MAX_PLACES),
    lat,
    lng,
    radius: 2000,
    source: MAP_LICENCE,
    sourceAt: typeof dataTime === 'string' ? dataTime : '',
    fetchedAt,
    cached: false,
  };
}

function placeOf(element: unknown, from: Point): AreaGuidePlace | null {
  if (!isRecord(element) || !isRecord(element.tags)) return null;
  const { type, id, tags, timestamp } = element;
  if (!['node', 'way', 'relation'].includes(String(type)) || !Number.isSafeInteger(id)) return null;
  const centre = isRecord(element.center) ? element.center : {};
  // An element without a position of its own, such as a way, is placed at its centre. If that is
  // missing too, the result is NaN.
  const lat = Number(element.lat ?? centre.lat);
  const lng = Number(element.lon ?? centre.lon);
  const kind = kindOf(tags);
  // The range check is negated as a whole because comparisons with NaN are false; testing for `>
  // 90` would let NaN through.
  if (!kind || !(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) return null;
  const distanceKm = km(from, { lat, lng });
  if (distanceKm > MAX_KM) return null;
  // The type is part of the id, since a node and a way can have the same number. A time that can't
  // be read becomes ''.
  return {
    id: `${type}/${id}`,
    name: String(tags['name:ar'] ?? tags.name ?? '').slice(0, MAX_NAME_LENGTH),
    kind,
    lat,
    lng,
    distance: Math.round(distanceKm * 1000),
    source: `${MAP_SITE}/${type}/${id}`,
    updated: typeof timestamp === 'string' && timeOf(timestamp) !== null ? timestamp : '',
  };
}

const AMENITIES: readonly FacilityKind[] = [
  'school',
  'kindergarten',
  'university',
  'hospital',
  'clinic',
  'pharmacy',
];

/**
 * Amenities come first: a pharmacy that is also tagged as a supermarket stays a pharmacy.
 * Undefined makes `placeOf` drop the element.
 */
function kindOf(tags: Record<string, unknown>): FacilityKind | undefined {
  const amenity = AMENITIES.find((kind) => kind === tags.amenity);
  if (amenity) return amenity;
  if (tags.shop === 'supermarket') return 'supermarket';
  const isStop =
    tags.highway === 'bus_stop' ||
    tags.public_transport === 'station' ||
    tags.railway === 'station';
  return isStop ? 'transport' : undefined;
}

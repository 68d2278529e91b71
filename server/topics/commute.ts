/*
 * Finds active listings that a member could reach in a given time, judging by straight-line
 * distance and an average speed instead of real routes. After checking the input, the handler
 * filters the listings, estimates the minutes for each, and returns the nearest ones with the
 * radius that the time allows.
 */
import { Hono } from 'hono';

import type { CommuteResult } from '@/core/wire/commute';
import { hasKey } from '@/lib/collections';
import { distanceKm } from '@/lib/distance';
import { coordinates } from '@/locale/locationScope';

import { sectionOf } from '../categories';
import { member, refuse, type HonoEnv } from '../http';
import { CITIES } from '../seed/egypt';
import { isHidden, type State } from '../state';

/** Average speeds in km/h, including stops. */
const SPEEDS = { driving: 27, cycling: 14, walking: 4.8 };
/** Roads are this much longer than a straight line. */
const DETOUR = 1.3;
const MAX_RESULTS = 40;

/** Route for the listings that can be reached from a place within some minutes. */
export function commute(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>().get('/api/m/commute', (call) => {
    const me = member(call);
    const { lat, lng, minutes, mode, cat = 'real-estate', sub } = call.req.query();
    if (!coordinates({ lat, lng })) refuse(400, 'اختر موقعًا صالحًا على الخريطة.');
    const maxMinutes = Number(minutes);
    // Written as a negated range so that NaN, from a missing or unreadable number, is refused too.
    if (!hasKey(SPEEDS, mode) || !(maxMinutes > 0 && maxMinutes <= 120)) {
      return refuse(400, 'اختر وسيلة التنقل وأقصى زمن للوصول.');
    }
    // The speed along a straight line: driving, 27 / 1.3 is about 20.8 km/h, so 30 minutes give a
    // radius of 10.4 km.
    const speed = SPEEDS[mode] / DETOUR;
    const origin = { lat: Number(lat), lng: Number(lng) };
    const results = [...state.listings.values()].flatMap((listing) => {
      const { status, market, place, sellerId } = listing;
      // When `sub` is given, `cat` is ignored.
      const isWanted = sub ? listing.sub === sub : sectionOf(listing.sub).cat.slug === cat;
      if (!isWanted || status !== 'active' || market !== 'EG') return [];
      if (isHidden(state, me, sellerId)) return [];
      const km = distanceKm(origin, place);
      // Rounded before the comparison, so 30.4 minutes still count as 30. The minimum of 1 keeps a
      // listing at the starting point from showing 0.
      const minutesNeeded = Math.max(1, Math.round((km / speed) * 60));
      if (minutesNeeded > maxMinutes) return [];
      // A place with exactly its city's coordinates is marked approximate, since the distance is
      // then to the city's point.
      const city = CITIES.find((entry) => entry.city === place.city);
      return {
        id: listing.id,
        title: listing.title,
        price: listing.price,
        city: place.name,
        gov: place.region,
        minutes: minutesNeeded,
        km: Math.round(km * 10) / 10,
        approx: city?.lat === place.lat && city.lng === place.lng,
      };
    });
    return call.json({
      method: 'line',
      radiusKm: Math.round((maxMinutes / 60) * speed * 10) / 10,
      items: results.sort((a, b) => a.km - b.km).slice(0, MAX_RESULTS),
    } satisfies CommuteResult);
  });
}

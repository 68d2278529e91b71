/*
 * Answers a position with made-up facilities around it, nearest first. The handler checks the
 * position and builds the frame of the answer, while facilitiesAround derives each place by
 * arithmetic from the position and the place's index in FACILITIES. Nothing is stored or drawn at
 * random, so reordering FACILITIES moves places and changes their ids.
 */
import { Hono } from 'hono';

import type { AreaGuide, AreaGuidePlace, FacilityKind } from '@/core/wire/areaGuide';
import { distanceKm, type Point } from '@/lib/distance';
import { DAY, HOUR } from '@/lib/durations';
import { coordinates } from '@/locale/locationScope';

import { iso, member, refuse, type HonoEnv } from './http';
import type { State } from './state';

const RADIUS_METRES = 2000;

/** Invented names for each kind of facility. */
const FACILITIES: [kind: FacilityKind, names: string[]][] = [
  ['school', ['مدرسة الشهيد أحمد عصمت', 'مدرسة النصر للغات', 'مدرسة طه حسين الإعدادية']],
  ['kindergarten', ['حضانة البراعم', 'حضانة عصافير الجنة']],
  ['university', ['المعهد العالي للحاسبات']],
  ['hospital', ['مستشفى الأمل', 'مستشفى الرحمة التخصصي']],
  ['clinic', ['عيادات الشفاء', 'مركز النور الطبي']],
  ['pharmacy', ['صيدلية د. منى', 'صيدلية الصفا', 'صيدلية الحياة']],
  ['supermarket', ['ماركت أولاد البلد', 'سوبرماركت البركة', 'هايبر السعادة']],
  ['transport', ['موقف الميكروباص', 'محطة الأتوبيس الرئيسية', '']],
];

/** Route for the facilities around a position. They are invented, but always the same for a position. */
export function areaGuide(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>().get('/api/m/area-guide', (call) => {
    // Called only for its check, since the answer doesn't depend on who asks.
    member(call);
    const query = call.req.query();
    if (!coordinates(query)) refuse(400, 'اختر موقعًا صالحًا على الخريطة.');
    const centre = { lat: Number(query.lat), lng: Number(query.lng) };
    // Moves with the clock, so the data always appears to be two days old.
    const fetchTime = state.now() - 2 * DAY;
    return call.json({
      items: facilitiesAround(centre),
      ...centre,
      radius: RADIUS_METRES,
      source: 'https://www.openstreetmap.org/copyright',
      sourceAt: iso(fetchTime - HOUR),
      fetchedAt: iso(fetchTime),
      cached: true,
      stale: false,
    } satisfies AreaGuide);
  });
}

function facilitiesAround(centre: Point): AreaGuidePlace[] {
  // Positions that round to the same thousandth of a degree share a seed: 30.05, 31.23 gives 30050
  // * 31 + 31230 = 962780. It must not be negative, because % keeps the sign.
  const seed = Math.abs(Math.round(centre.lat * 1000) * 31 + Math.round(centre.lng * 1000));
  return FACILITIES.flatMap(([kind, names], kindIndex) =>
    names.map((name, index) => {
      const angle = ((seed + kindIndex * 83 + index * 131) % 360) * (Math.PI / 180);
      // Ranges from 150 to 1849, which stays within RADIUS_METRES. Seed 962780 puts the first
      // school at 150 + 40 = 190 metres, at an angle of 140 degrees.
      const metres = 150 + ((seed * (kindIndex + 3) + index * 577) % 1700);
      // A degree of latitude is about 111 km. A degree of longitude shrinks with the cosine of the
      // latitude, hence the extra divisor below.
      const lat = centre.lat + (Math.sin(angle) * metres) / 111_000;
      const lng =
        centre.lng +
        (Math.cos(angle) * metres) / (111_000 * Math.cos((centre.lat * Math.PI) / 180));
      // Each seed has a block of 40 ids: 8 kinds with room for 5 names each. A sixth name or a
      // ninth kind would make ids collide.
      const nodeId = 1_000_000 + (seed % 100_000) * 40 + kindIndex * 5 + index;
      return {
        id: `node/${nodeId}`,
        name,
        kind,
        lat,
        lng,
        distance: Math.round(distanceKm(centre, { lat, lng }) * 1000),
        source: `https://www.openstreetmap.org/node/${nodeId}`,
        updated: index % 2 ? '2026-03-14T09:20:00Z' : '',
      };
    }),
  ).sort((a, b) => a.distance - b.distance);
}

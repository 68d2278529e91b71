/*
 * Tests the map projection and the search area rules, mostly on a square of one degree around
 * `centre`. The polygons stay near that point because `validatePolygon` also measures how far each
 * corner is from it.
 */
import { distanceKm } from '@/lib/distance';

import { inside, matchesArea, project, unproject, validatePolygon } from './geometry';

const pointAt = (lat: number, lng: number) => ({ lat, lng });
const square = [pointAt(30, 31), pointAt(30, 32), pointAt(31, 32), pointAt(31, 31)];
const centre = pointAt(30.5, 31.5);

test('`project` and `unproject` convert positions to pixels and back', () => {
  expect(project(pointAt(90, -180), 3)).toEqual({ x: 0, y: project(pointAt(85, 0), 3).y });
  expect(project(pointAt(0, 180), 3).x).toBe(2048);
  // Here x = -50 gives a longitude of about -188.8 and y = 0 a latitude of about 85.05, so both
  // are clamped.
  expect(unproject(-50, 0, 3)).toEqual(pointAt(85, -180));
  const cairo = pointAt(30.0444, 31.2357);
  const { x, y } = project(cairo, 12);
  const position = unproject(x, y, 12);
  expect(position.lat).toBeCloseTo(cairo.lat, 9);
  expect(position.lng).toBeCloseTo(cairo.lng, 9);
});

// The last point is west of the square, at the latitude of its top edge. No corner is further
// north, so the line to the east counts 0 crossings, although it runs along that edge.
test.each([
  [true, 'the middle', centre],
  [true, 'a corner', pointAt(31, 32)],
  [true, 'an edge', pointAt(30, 31.5)],
  [false, 'a point just outside', pointAt(30.5, 32.0001)],
  [false, 'a point level with a corner', pointAt(31, 30.5)],
])('`inside` is %s for %s', (isInside, _, point) => {
  expect(inside(point, square)).toBe(isInside);
});

// The checks run in the order count, distance, area, crossing. The last shape therefore needs an
// area to reach the crossing check: its doubled area is 0.5.
test.each([
  [[pointAt(30, 31), pointAt(30, 32)], 'حدد من 3 إلى 60 نقطة لمنطقة البحث.'],
  [Array(61).fill(pointAt(30, 31)), 'حدد من 3 إلى 60 نقطة لمنطقة البحث.'],
  [[pointAt(30, 31), null, pointAt(31, 31)], 'النطاق المرسوم يجب أن يكون داخل 200 كم من المركز.'],
  [
    [pointAt(30, 31), pointAt(30, 34), pointAt(31, 31)],
    'النطاق المرسوم يجب أن يكون داخل 200 كم من المركز.',
  ],
  [[pointAt(30, 31), pointAt(30.5, 31.5), pointAt(31, 32)], 'ارسم منطقة ذات مساحة واضحة.'],
  [
    [pointAt(30, 31), pointAt(30, 32), pointAt(31, 31), pointAt(31, 31.5)],
    'حدود المنطقة تتقاطع؛ ارسمها بالترتيب حول المنطقة.',
  ],
])('validatePolygon refuses %j', (corners, sentence) => {
  expect(() => validatePolygon(corners, centre)).toThrow(sentence);
});

test('validatePolygon accepts corners in order, even with numbers as strings', () => {
  expect(validatePolygon([{ lat: '30', lng: '31' }, ...square.slice(1)], centre)).toEqual(square);
});

test('matchesArea is true for listings in the circle or the polygon', () => {
  const town = pointAt(30.5, 31.6);
  // The radius is exactly the distance to the town, so this also tests that the border belongs to
  // the circle.
  const circle = { ...centre, radius: distanceKm(centre, town), polygon: [] };
  expect(matchesArea(circle, town)).toBe(true);
  expect(matchesArea({ ...circle, radius: 1 }, town)).toBe(false);
  expect(matchesArea({ ...circle, radius: 1, polygon: square }, town)).toBe(true);
  expect(matchesArea(circle, { lat: null, lng: 31 })).toBe(false);
});

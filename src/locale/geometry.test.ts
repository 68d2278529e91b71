import { distanceKm } from '@/lib/distance';

import { inside, matchesArea, project, unproject, validatePolygon } from './geometry';

const at = (lat: number, lng: number) => ({ lat, lng });
const square = [at(30, 31), at(30, 32), at(31, 32), at(31, 31)];
const centre = at(30.5, 31.5);

test('`project` and `unproject` convert positions to pixels and back', () => {
  expect(project(at(90, -180), 3)).toEqual({ x: 0, y: project(at(85, 0), 3).y });
  expect(project(at(0, 180), 3).x).toBe(2048);
  expect(unproject(-50, 0, 3)).toEqual(at(85, -180));
  const cairo = at(30.0444, 31.2357);
  const { x, y } = project(cairo, 12);
  const back = unproject(x, y, 12);
  expect(back.lat).toBeCloseTo(cairo.lat, 9);
  expect(back.lng).toBeCloseTo(cairo.lng, 9);
});

test.each([
  [true, 'the middle', centre],
  [true, 'a corner', at(31, 32)],
  [true, 'an edge', at(30, 31.5)],
  [false, 'a point just outside', at(30.5, 32.0001)],
  [false, 'a point level with a corner', at(31, 30.5)],
])('`inside` is %s for %s', (within, _, point) => {
  expect(inside(point, square)).toBe(within);
});

test.each([
  [[at(30, 31), at(30, 32)], 'حدد من 3 إلى 60 نقطة لمنطقة البحث.'],
  [Array(61).fill(at(30, 31)), 'حدد من 3 إلى 60 نقطة لمنطقة البحث.'],
  [[at(30, 31), null, at(31, 31)], 'النطاق المرسوم يجب أن يكون داخل 200 كم من المركز.'],
  [[at(30, 31), at(30, 34), at(31, 31)], 'النطاق المرسوم يجب أن يكون داخل 200 كم من المركز.'],
  [[at(30, 31), at(30.5, 31.5), at(31, 32)], 'ارسم منطقة ذات مساحة واضحة.'],
  [
    [at(30, 31), at(30, 32), at(31, 31), at(31, 31.5)],
    'حدود المنطقة تتقاطع؛ ارسمها بالترتيب حول المنطقة.',
  ],
])('validatePolygon refuses %j', (corners, sentence) => {
  expect(() => validatePolygon(corners, centre)).toThrow(sentence);
});

test('validatePolygon accepts corners in order, even with numbers as strings', () => {
  expect(validatePolygon([{ lat: '30', lng: '31' }, ...square.slice(1)], centre)).toEqual(square);
});

test('matchesArea is true for listings in the circle or the polygon', () => {
  const town = at(30.5, 31.6);
  const circle = { ...centre, radius: distanceKm(centre, town), polygon: [] };
  expect(matchesArea(circle, town)).toBe(true);
  expect(matchesArea({ ...circle, radius: 1 }, town)).toBe(false);
  expect(matchesArea({ ...circle, radius: 1, polygon: square }, town)).toBe(true);
  expect(matchesArea(circle, { lat: null, lng: 31 })).toBe(false);
});

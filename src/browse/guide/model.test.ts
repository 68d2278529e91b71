/*
 * Checks that positions are validated and rounded, and that a reply becomes a short list of nearby
 * places. The replies are built from distances in metres, so the expected distances can be read
 * straight from the input.
 */
import { areaPoint, parseAreaGuide } from './model';

test.each([
  ['30.04449', '-180', { lat: 30.044, lng: -180 }],
  ['30.0445', 0, { lat: 30.045, lng: 0 }],
  [85, 31, { lat: 85, lng: 31 }],
])('areaPoint rounds %s, %s', (lat, lng, point) => expect(areaPoint(lat, lng)).toEqual(point));

// 85.0004 would round to an accepted 85, so this row shows that the check comes before the
// rounding. A blank string must not be read as 0, which is a valid latitude.
test.each([
  ['85.0004', '31'],
  [' ', '31'],
  [undefined, '31'],
  ['30', 'east'],
])('areaPoint refuses %s, %s', (lat, lng) =>
  expect(() => areaPoint(lat, lng)).toThrow('اختر موقعًا صالحًا على الخريطة.'),
);

const LAT = 30;
const LNG = 31;
/** The latitude this many metres north of `LAT`. */
const north = (metres: number) => LAT + metres / 111_195;
/**
 * `fields` is spread last and can replace the defaults.
 */
const element = (id: number, metres: number, tags: object, fields: object = {}) => ({
  type: 'node',
  id,
  lat: north(metres),
  lon: LNG,
  tags,
  ...fields,
});
const parse = (elements: unknown[], fields: object = {}) =>
  parseAreaGuide({ elements, ...fields }, LAT, LNG, '2026-03-01T10:00:00Z');

// Node 1 occurs twice. The first one counts, although the second is nearer, and its amenity wins
// over its shop. The school at 2250 m is too far, the café has no kind, and the text id and the
// null are skipped.
test('parseAreaGuide gives the places within 2.2 km, the nearest first', () => {
  const guide = parse(
    [
      element(1, 2150, {
        amenity: 'pharmacy',
        shop: 'supermarket',
        name: 'Hayat',
        'name:ar': 'الحياة',
      }),
      element(2, 2250, { amenity: 'school' }),
      element(3, 40, { amenity: 'cafe' }),
      { type: 'way', id: 4, center: { lat: north(300), lon: LNG }, tags: { railway: 'station' } },
      element(1, 10, { amenity: 'clinic' }),
      { type: 'node', id: 'x', lat: LAT, lon: LNG, tags: { amenity: 'school' } },
      null,
    ],
    { osm3s: { timestamp_osm_base: '2026-02-28T00:00:00Z' } },
  );
  expect(guide.sourceAt).toBe('2026-02-28T00:00:00Z');
  expect(guide.items.map(({ id, kind, name, distance }) => [id, kind, name, distance])).toEqual([
    ['way/4', 'transport', '', 300],
    ['node/1', 'pharmacy', 'الحياة', 2150],
  ]);
});

// Distances fall from 1500 m to 1 m. The first 1000 elements end with id 1000 at 1500 − 999 = 501
// m, which is therefore the nearest one kept.
test('parseAreaGuide keeps the 100 nearest of the first 1000 places', () => {
  const schools = Array.from({ length: 1500 }, (_, index) =>
    element(index + 1, 1500 - index, { amenity: 'school' }),
  );
  const { items } = parse(schools);
  expect(items).toHaveLength(100);
  expect(items[0]?.id).toBe('node/1000');
});

test('parseAreaGuide throws a message when the reply has no places or reports an error', () => {
  expect(() => parseAreaGuide({}, LAT, LNG, '')).toThrow('تعذر قراءة بيانات المنطقة.');
  expect(() => parse([], { remark: 'timed out' })).toThrow('خدمة دليل المنطقة مشغولة؛ حاول لاحقًا.');
});

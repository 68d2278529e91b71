/*
 * Drives the motion object directly, without rendering, and reads the result from its store and
 * from `pointAt`. Finger positions are pixels from the middle of the map. The last tests cover the
 * helpers that choose tiles and find a tapped pin.
 */
import { mapMotion } from './motion';
import { markerAt, pointOf, spotOf, tilesIn } from './view';

const cairo = { lat: 30.04, lng: 31.24 };

function stillMap() {
  const motion = mapMotion(cairo);
  // With reduced motion an animation reaches its goal in its first step, so results can be checked
  // right after a call, without timers.
  motion.setReducedMotion(true);
  const state = () => {
    const { centre, zoom } = motion.store.getState();
    return { ...pointOf(centre), zoom };
  };
  return { ...motion, state };
}

test('the place under a finger moves along with it', () => {
  const map = stillMap();
  const point = map.pointAt({ x: 50, y: -20 });
  map.hold([{ x: 50, y: -20 }]);
  map.follow([{ x: -70, y: 130 }]);
  const now = map.pointAt({ x: -70, y: 130 });
  expect(now.lat).toBeCloseTo(point.lat, 8);
  expect(now.lng).toBeCloseTo(point.lng, 8);
  // The finger went left and down, which brings the east and the north into view.
  expect(map.state().lat).toBeGreaterThan(cairo.lat);
  expect(map.state().lng).toBeGreaterThan(cairo.lng);
});

test('two fingers zoom around their middle, and the map stops at a whole zoom level', () => {
  const map = stillMap();
  const point = map.pointAt({ x: 0, y: 60 });
  map.hold([{ x: -40, y: 60 }]);
  // The number of fingers changed, so this call only sets a new starting spread of 80 pixels.
  map.follow([
    { x: -40, y: 60 },
    { x: 40, y: 60 },
  ]);
  // A spread of 220 adds log2(220 / 80), about 1.46 levels, to 12; release then rounds 13.46 to
  // 13.
  map.follow([
    { x: -110, y: 60 },
    { x: 110, y: 60 },
  ]);
  expect(map.pointAt({ x: 0, y: 60 }).lat).toBeCloseTo(point.lat, 8);
  map.release();
  expect(map.state().zoom).toBe(13);
});

test('buttons zoom around the centre, within bounds, and move by half the view', () => {
  const map = stillMap();
  for (let press = 0; press < 9; press++) map.zoomBy(1);
  expect(map.state()).toMatchObject({ zoom: 16 });
  expect(map.state().lat).toBeCloseTo(cairo.lat, 8);
  for (let press = 0; press < 20; press++) map.zoomBy(-1);
  expect(map.state().zoom).toBe(4);

  // The left edge at the default width of 320.
  const edge = map.pointAt({ x: -160, y: 0 });
  map.panBy(-1, 0);
  expect(map.state().lng).toBeCloseTo(edge.lng, 8);
});

test('tilesIn gives no tiles outside the world', () => {
  const corner = spotOf({ lat: 84.9, lng: -179.9 });
  expect(tilesIn(corner, 4, { width: 400, height: 320 }).map(({ key }) => key)).toEqual(['4-0-0']);
});

test('markerAt gives the first pin near the tap, not the nearest', () => {
  const pins = [
    { id: 1, lat: 30.04, lng: 31.245 },
    { id: 2, lat: 30.04, lng: 31.24 },
  ];
  expect(markerAt(cairo, pins, 12)?.id).toBe(1);
  // Four levels closer, the pins are 16 times as many pixels apart, so the first is out of reach.
  expect(markerAt(cairo, pins, 16)?.id).toBe(2);
  expect(markerAt({ lat: 30.1, lng: 31.24 }, pins, 12)).toBeUndefined();
});

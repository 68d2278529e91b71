/*
 * Checks the arithmetic that fits a picture over a frame, and the limits that correct a crop.
 */
import { clampCrop, cropBox, DEFAULT_CROP, panCrop } from './crop';

test('a picture covers its frame with the default crop and with corrected ones', () => {
  const frame = { width: 400, height: 500 };
  const square = { width: 1000, height: 1000 };
  // The scale is max(400/1000, 500/1000) = 0.5, and half of the 100 surplus width lies left of the
  // frame.
  expect(cropBox(frame, square, DEFAULT_CROP)).toEqual({
    width: 500,
    height: 500,
    left: -50,
    top: 0,
  });
  expect(clampCrop()).toEqual(DEFAULT_CROP);
  expect(clampCrop({ x: -0.2, y: NaN, z: 5 })).toEqual({ x: 0, y: 0.5, z: 3 });
});

test('a dragged picture follows the finger, and stops at its edges', () => {
  const frame = { width: 400, height: 500 };
  const square = { width: 1000, height: 1000 };
  const dragged = (dx: number, dy = 0) => panCrop(DEFAULT_CROP, { dx, dy }, frame, square);
  // The gap is -100, so x becomes (-50 + 30) / -100 = 0.2.
  expect(cropBox(frame, square, dragged(30)).left).toBeCloseTo(-20);
  expect(dragged(80)).toEqual({ x: 0, y: 0.5, z: 1 });
  expect(dragged(-80)).toEqual({ x: 1, y: 0.5, z: 1 });
  // The picture is just as high as its frame.
  expect(dragged(0, 40)).toEqual(DEFAULT_CROP);
});

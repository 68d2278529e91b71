import { clampCrop, cropBox, DEFAULT_CROP } from './crop';

test('a picture covers its frame wherever its crop came from', () => {
  const frame = { width: 400, height: 500 };
  const square = { width: 1000, height: 1000 };
  expect(cropBox(frame, square, DEFAULT_CROP)).toEqual({
    width: 500,
    height: 500,
    left: -50,
    top: 0,
  });
  expect(clampCrop()).toEqual(DEFAULT_CROP);
  expect(clampCrop({ x: -0.2, y: NaN, z: 5 })).toEqual({ x: 0, y: 0.5, z: 3 });
});

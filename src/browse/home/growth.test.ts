/*
 * Checks where the growing search field starts and ends, in both directions.
 */
import { growthOf, type Area } from './growth';

const areaAt = (x: number, width: number): Area => ({ x, y: 30, width, height: 44 });
const header = { x: 0, y: 20, width: 390, height: 60 };

test('the search field grows up to the brand mark, from left to right and from right to left', () => {
  const field = {
    top: 10,
    height: 44,
    from: { start: 240, width: 44 },
    to: { start: 60, width: 224 },
  };
  // The field ends up 6 beyond the mark, at 16 + 38 + 6 = 60, and reaches the button's far edge:
  // 284 - 60 = 224.
  expect(growthOf(header, areaAt(16, 38), areaAt(240, 44))).toEqual(field);
  // The same header from right to left.
  expect(growthOf(header, areaAt(336, 38), areaAt(106, 44))).toEqual(field);
});

test('growthOf is null if the brand mark is not on the screen', () => {
  expect(growthOf(header, areaAt(16, 0), areaAt(240, 44))).toBeNull();
});

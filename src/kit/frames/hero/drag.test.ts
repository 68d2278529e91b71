/*
 * Checks the thresholds by which a drag turns the photo, closes the viewer or is left to the page.
 */
import { isClosingDrag, isPhotoDrag, turnOf } from './drag';

const drag = (dx: number, dy = 0, vx = 0) => ({ dx, dy, vx });

test.each([
  ['far enough', { ltr: -1, rtl: 1 }, drag(50)],
  ['slowly and not far', { ltr: 0, rtl: 0 }, drag(30)],
  ['a quick flick', { ltr: -1, rtl: 1 }, drag(20, 0, 0.5)],
  ['the other way', { ltr: 1, rtl: -1 }, drag(-50)],
])('turnOf a drag (%s) is %j', (_name, turn, moved) => {
  expect(turnOf(moved, false)).toBe(turn.ltr);
  expect(turnOf(moved, true)).toBe(turn.rtl);
});

// The second drag fails because 120 is less than 1.3 * 100 = 130, although it exceeds 110.
test.each([
  [drag(50, 120), true],
  [drag(100, 120), false],
  [drag(20, 100), false],
  [drag(5, -200), false],
])('isClosingDrag(%j) is %j', (moved, closed) => expect(isClosingDrag(moved)).toBe(closed));

test('isPhotoDrag accepts sideways drags, and downward ones only if the photos can be closed', () => {
  expect(isPhotoDrag(drag(20, 10), false)).toBe(true);
  // Too steep: 1.4 * 18 = 25.2 is more than 20.
  expect(isPhotoDrag(drag(20, 18), false)).toBe(false);
  expect(isPhotoDrag(drag(0, 40), false)).toBe(false);
  expect(isPhotoDrag(drag(0, 40), true)).toBe(true);
  expect(isPhotoDrag(drag(5, -200), true)).toBe(false);
});

/*
 * Feeds scroll offsets to a header slide and checks whether the header ends up hidden, with a fake
 * clock deciding which offsets count as the user's.
 */
import { newHeaderSlide } from './headerSlide';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, number[], boolean]>([
  ['hidden while the list is scrolled down', [0, 20, 60], true],
  ['shown while a finger only trembles', [200, 210, 195, 215], false],
  ['shown after a short scroll up', [0, 100, 600, 590], false],
  ['hidden after a scroll up and down again', [0, 100, 600, 580, 590, 640], true],
  ['shown at the top of the list', [0, 100, 4, 0], false],
])('the header is %s', (_when, offsets, hidden) => {
  const slide = newHeaderSlide();
  // 400 ms is longer than the settling time, so each offset counts as the user's.
  for (const offset of offsets) {
    slide.follow(offset);
    jest.advanceTimersByTime(400);
  }
  expect(slide.hidden.getState()).toBe(hidden);
});

test('the header stays hidden when its own movement moves the list', () => {
  const slide = newHeaderSlide();
  // The clock stands still: 100 hides the header, and 60 and 40 fall within the settling time.
  for (const offset of [0, 100, 60, 40]) slide.follow(offset);
  expect(slide.hidden.getState()).toBe(true);
});

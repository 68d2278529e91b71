import { newHeaderSlide } from './headerSlide';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, number[], boolean]>([
  ['on the way down', [0, 20, 60], true],
  ['while a finger trembles', [200, 210, 195, 215], false],
  ['after a pull up', [0, 100, 600, 590], false],
  ['after a pull up and on down again', [0, 100, 600, 580, 590, 640], true],
  ['back at the top', [0, 100, 4, 0], false],
])('%s', (_when, offsets, away) => {
  const slide = newHeaderSlide();
  for (const offset of offsets) {
    slide.follow(offset);
    jest.advanceTimersByTime(400);
  }
  expect(slide.away.getState()).toBe(away);
});

it('takes its own movement of the list for nobody’s wish', () => {
  const slide = newHeaderSlide();
  for (const offset of [0, 100, 60, 40]) slide.follow(offset);
  expect(slide.away.getState()).toBe(true);
});

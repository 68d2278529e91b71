/*
 * Checks that ids marked early are merged with the stored ones, and that the delayed write saves
 * the result.
 */
import { act } from '@testing-library/react-native';

import { readStories } from '@/core/wire/story';
import { secureStore } from '@/platform/secureStore';
import { showHook, wait } from '@/testing/showScreen';

import { markStorySeen, useStorySeen } from './seen';

const KEY = 'tavrio.stories.seen';
const story = (id: number) => readStories({ items: [{ id }] })[0]!;

test('stories that are marked before the stored list has loaded are added to it, and the newest 200 stay', async () => {
  const { result } = await showHook(useStorySeen, {
    prepare() {
      // Damaged entries, and more than the list can hold.
      void secureStore.set(KEY, JSON.stringify([1, 'x', 2.5, ...idsFrom(3, 199)]));
      markStorySeen(500);
    },
  });
  act(() => markStorySeen(501));
  await wait(1000);
  // Filtering leaves 1 and 3 to 201, which is 200 ids. Adding 500 and 501 makes 202, so the oldest
  // two, 1 and 3, drop out.
  expect(await secureStore.get(KEY)).toBe(JSON.stringify([...idsFrom(4, 198), 500, 501]));
  expect([1, 4, 501].map((id) => result.current(story(id)))).toEqual([false, true, true]);
  // The story's own `seen` flag counts even without a stored id.
  expect(result.current({ ...story(1), seen: true })).toBe(true);
});

const idsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => first + index);

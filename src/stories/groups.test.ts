/*
 * Checks how stories become ordered groups, and how short names are made. The stories pass through
 * `readStories`, so the tests work on parsed wire data, and a fixed clock keeps ages and expiry
 * times stable.
 */
import { readStories, type Story } from '@/core/wire/story';

import { findPosition, groupStories, shortName } from './groups';

const NOW = Date.parse('2026-03-01T12:00:00Z');
const inHours = (count: number) => new Date(NOW + count * 3_600_000).toISOString();

/** Creates stories from an id, a seller and an age in hours. */
const createStories = (
  ...stories: [id: number, seller: number, age: number, more?: object][]
): Story[] =>
  readStories({
    items: stories.map(([id, seller, age, values]) => ({
      id,
      seller: { id: seller, name: `بائع ${seller}` },
      created_at: inHours(-age),
      expires: inHours(20),
      ...values,
    })),
  });

const group = (stories: Story[], seenIds: number[] = [], withExpired = false) =>
  groupStories(stories, ({ id }) => seenIds.includes(id), { now: NOW, withExpired });
const outline = (...args: Parameters<typeof group>) =>
  group(...args).map(({ key, stories, start }) => [key, stories.map(({ id }) => id), start]);

test('groupStories puts the user’s own stories first, then sellers with unseen stories, then the other sellers', () => {
  const stories = createStories(
    [1, 7, 1],
    [2, 8, 2],
    [3, 9, 5, { mine: true }],
    [4, 8, 9],
    [5, 6, 3],
  );
  // Group u9 leads although its story was seen, because it is the user's own. In u8, story 4 is
  // seen, so `start` points to story 2 at index 1. Both u8 and u6 have unseen stories, and u8 has
  // the newer one.
  expect(outline(stories, [1, 3, 4])).toEqual([
    ['u9', [3], 0],
    ['u8', [4, 2], 1],
    ['u6', [5], 0],
    ['u7', [1], 0],
  ]);
  // Nothing is seen here, so recency orders the sellers: u9, u7, u8, u6. Story 2 follows the older
  // story 4 in u8.
  expect(findPosition(group(stories), 2)).toEqual({ groupIndex: 2, storyIndex: 1 });
  expect(findPosition(group(stories), 99)).toBeNull();
});

test('groupStories leaves out expired stories unless `withExpired` is set', () => {
  const stories = createStories(
    [1, 7, 50, { expires: inHours(-1) }],
    [2, 7, 3],
    [3, 7, 1, { expires: '؟' }],
  );
  // Story 3 stays because an unreadable expiry time counts as never expiring.
  expect(outline(stories)).toEqual([['u7', [2, 3], 0]]);
  expect(outline(stories, [], true)).toEqual([['u7', [1, 2, 3], 0]]);
});

test('groupStories includes stories without a date or a seller', () => {
  // Without a seller, the title becomes both name and key. Equal dates leave the order to the ids.
  const nameless = { seller: null, title: 'متجر', created_at: undefined };
  // Stories without a date are sorted as if they were created a day before they expire.
  expect(outline(createStories([5, 0, 0, nameless], [4, 0, 0, nameless]))).toEqual([
    ['nمتجر', [4, 5], 0],
  ]);
});

test.each([
  ['أحمد فؤاد', 'أحمد'],
  ['عم ربيع السيد', 'عم ربيع'],
  ['  ', ''],
  ['Constantinople', 'Constantino…'],
])('shortName turns "%s" into "%s"', (name, short) => {
  expect(shortName(name)).toBe(short);
});

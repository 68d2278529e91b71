/*
 * Checks the viewer's pure rules without rendering anything: where it goes after a step, a swipe
 * or a removal, and what a finished touch means. The moves all start from one shared set of three
 * sellers and are reduced to short summaries for comparison.
 */
import { readStories } from '@/core/wire/story';

import { groupStories } from '../groups';
import {
  stepFrom,
  swipeFrom,
  withoutSeller,
  withoutStory,
  type Move,
  type Position,
} from './position';
import { meaningOf } from './touch';

/** Seller 1 has the stories 1 to 3, seller 2 the stories 4 (seen) and 5, and seller 3 the story 6. */
const groups = groupStories(
  readStories({
    items: [1, 1, 1, 2, 2, 3].map((seller, index) => ({
      id: index + 1,
      seller: { id: seller, name: '' },
      created_at: new Date(Date.UTC(2026, 1, 10 - seller) + index).toISOString(),
    })),
  }),
  ({ id }) => id === 4,
);
/**
 * Restarts begin at 0, so a 1 in an expected result means that the move restarted the story.
 */
const positionAt = (groupIndex: number, storyIndex: number): Position => ({
  groups,
  groupIndex,
  storyIndex,
  restarts: 0,
});
/** The id of the next story, its restarts, and the direction if the seller changes. */
function summaryOf(move: Move) {
  // The `!` marks below make a move to a story that doesn't exist throw, which fails the test.
  if (move === 'close') return move;
  const { groups, groupIndex, storyIndex, restarts } = move.to;
  return [groups[groupIndex]!.stories[storyIndex]!.id, restarts, move.enters ?? 0];
}

// Blocking and deleting land differently. Without seller 3, index 2 becomes 1 and seller 2 opens
// at its first unseen story, 5. Deleting story 6 also leads to seller 2, but to its first story,
// 4, although that was seen.
test.each([
  ['on within a seller', stepFrom(positionAt(0, 0), 1), [2, 0, 0]],
  ['on to the next seller’s first new one', stepFrom(positionAt(0, 2), 1), [5, 0, 1]],
  ['on after the last story, which closes it', stepFrom(positionAt(2, 0), 1), 'close'],
  ['back to the first of the seller before', stepFrom(positionAt(1, 0), -1), [1, 0, -1]],
  ['back from the very first', stepFrom(positionAt(0, 0), -1), [1, 1, 0]],
  ['to the next seller', swipeFrom(positionAt(0, 0), 1), [5, 0, 1]],
  ['past the last seller, which closes it', swipeFrom(positionAt(2, 0), 1), 'close'],
  [
    'to the start of the first seller, when swiped back from there',
    swipeFrom(positionAt(0, 2), -1),
    [1, 1, 0],
  ],
  ['on when the current seller is blocked', withoutSeller(positionAt(1, 0), 2), [6, 1, 1]],
  ['back when the last seller is blocked', withoutSeller(positionAt(2, 0), 3), [5, 1, 1]],
  ['on when one of three stories is deleted', withoutStory(positionAt(0, 1), 2), [3, 1, 0]],
  ['back when the last of three stories is deleted', withoutStory(positionAt(0, 2), 3), [2, 1, 0]],
  ['back when the only story of a seller is deleted', withoutStory(positionAt(2, 0), 6), [4, 1, 0]],
  [
    'nowhere when the only story is deleted, and closes',
    withoutStory({ groups: [groups[2]!], groupIndex: 0, storyIndex: 0, restarts: 0 }, 6),
    'close',
  ],
])('the viewer moves %s', (_name, move, expected) => {
  expect(summaryOf(move)).toEqual(expected);
});

// The askew rows pass the distance limits but fail the ratios: 120 down isn't more than 1.2 × 110
// = 132, and 70 across isn't more than 1.3 × 60 = 78.
test.each([
  ['pulled down far', { dy: 120, dx: 50 }, 'close'],
  ['pulled down askew', { dy: 120, dx: 110 }, null],
  ['flung down', { dy: 50, vy: 1.2 }, 'close'],
  ['pulled down a little', { dy: 50, vy: 0.2 }, null],
  ['swept to the right', { dx: 80, dy: 40 }, { swipe: 1 }],
  ['swept askew', { dx: 70, dy: 60 }, null],
  ['tapped at the left', { x: 0.2 }, { step: 1 }],
  ['tapped at the right', { x: 0.8 }, { step: -1 }],
  ['held', { ms: 300 }, null],
])('in a right-to-left language, meaningOf a touch (%s, %j) is %j', (_name, touch, meaning) => {
  // The defaults describe a quick tap at the left, so each row names only what differs.
  const fullTouch = { dx: 0, dy: 0, vy: 0, ms: 100, x: 0.2, ...touch };
  expect(meaningOf(fullTouch, true)).toEqual(meaning);
  // Reflects the touch, so x 0.2 becomes 0.8, and expects the same meaning in a left-to-right
  // language.
  const mirrored = { ...fullTouch, dx: -fullTouch.dx, x: 1 - fullTouch.x };
  expect(meaningOf(mirrored, false)).toEqual(meaning);
});

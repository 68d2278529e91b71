import type { Story } from '@/core/wire/story';

import type { StoryGroup } from '../groups';

/** Tells which story is on screen. */
export interface Position {
  groups: readonly StoryGroup[];
  /** The index of the group, and that of the story in it. */
  groupIndex: number;
  storyIndex: number;
  /** Increases when a story restarts at the same position. */
  restarts: number;
}

export type Direction = 1 | -1;

/** The next position, with a direction if the seller changes, or the end of the viewer. */
export type Move = { to: Position; enters?: Direction } | 'close';

export function storyAt({ groups, groupIndex, storyIndex }: Position): {
  group?: StoryGroup;
  story?: Story;
} {
  const group = groups[groupIndex];
  return { group, story: group?.stories[Math.min(storyIndex, group.stories.length - 1)] };
}

/** The move after a tap, or at the end of a story. */
export function stepFrom(position: Position, direction: Direction): Move {
  const group = position.groups[position.groupIndex];
  if (!group) return 'close';
  const storyIndex = position.storyIndex + direction;
  if (group.stories[storyIndex]) return { to: { ...position, storyIndex } };
  if (direction < 0 && position.groupIndex === 0) return toFirstStory(position);
  return toGroup(position, direction);
}

/** The move after a swipe, from one seller to another. */
export function swipeFrom(position: Position, direction: Direction): Move {
  if (position.groupIndex + direction < 0) return toFirstStory(position);
  return toGroup(position, direction);
}

/** Starts the seller's first story, again if it is on screen already. */
const toFirstStory = (position: Position): Move => ({
  to: { ...position, storyIndex: 0, restarts: position.restarts + 1 },
});

function toGroup(position: Position, direction: Direction): Move {
  const groupIndex = position.groupIndex + direction;
  const group = position.groups[groupIndex];
  if (!group) return 'close';
  return {
    to: { ...position, groupIndex, storyIndex: direction > 0 ? group.start : 0 },
    enters: direction,
  };
}

export function withoutSeller({ groups, groupIndex, restarts }: Position, sellerId: number): Move {
  const isOther = (group: StoryGroup) => group.seller.id !== sellerId;
  const otherGroups = groups.filter(isOther);
  // The group after the removed one, or the last group.
  const nextIndex = Math.min(
    groups.slice(0, groupIndex).filter(isOther).length,
    otherGroups.length - 1,
  );
  const group = otherGroups[nextIndex];
  if (!group) return 'close';
  return {
    to: {
      groups: otherGroups,
      groupIndex: nextIndex,
      storyIndex: group.start,
      restarts: restarts + 1,
    },
    enters: 1,
  };
}

export function withoutStory(
  { groups, groupIndex, storyIndex, restarts }: Position,
  id: number,
): Move {
  const changedGroups = groups.map((group) => ({
    ...group,
    stories: group.stories.filter((story) => story.id !== id),
  }));
  const remainingGroups = changedGroups.filter(({ stories }) => stories.length > 0);
  if (!remainingGroups.length) return 'close';
  const count = changedGroups[groupIndex]?.stories.length ?? 0;
  const changes = { groups: remainingGroups, restarts: restarts + 1 };
  if (count) {
    return { to: { ...changes, groupIndex, storyIndex: Math.min(storyIndex, count - 1) } };
  }
  const lastIndex = remainingGroups.length - 1;
  return { to: { ...changes, groupIndex: Math.min(groupIndex, lastIndex), storyIndex: 0 } };
}

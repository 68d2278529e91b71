import type { Story } from '@/core/wire/story';

import type { StoryGroup } from '../groups';

/** Tells which story is on screen. */
export interface Position {
  groups: readonly StoryGroup[];
  /** The index of the group, and that of the story in it. */
  g: number;
  s: number;
  /** Increases when a story restarts at the same position. */
  n: number;
}

export type Direction = 1 | -1;

/** The next position, with a direction if the seller changes; null closes the viewer. */
export type Move = { to: Position; enters?: Direction } | null;

export function storyAt({ groups, g, s }: Position): { group?: StoryGroup; story?: Story } {
  const group = groups[g];
  return { group, story: group?.stories[Math.min(s, group.stories.length - 1)] };
}

/** The move after a tap, or at the end of a story. */
export function stepFrom(position: Position, direction: Direction): Move {
  const { groups, g, s, n } = position;
  const group = groups[g];
  if (!group) return null;
  if (group.stories[s + direction]) return { to: { ...position, s: s + direction } };
  if (direction < 0 && g === 0) return { to: { ...position, s: 0, n: n + 1 } };
  return toGroup(position, direction);
}

/** The move after a swipe, from one seller to another. */
export function swipeFrom(position: Position, direction: Direction): Move {
  if (position.g + direction < 0) return { to: { ...position, s: 0, n: position.n + 1 } };
  return toGroup(position, direction);
}

function toGroup(position: Position, direction: Direction): Move {
  const g = position.g + direction;
  const group = position.groups[g];
  if (!group) return null;
  return { to: { ...position, g, s: direction > 0 ? group.start : 0 }, enters: direction };
}

export function withoutSeller({ groups, g, n }: Position, seller: number): Move {
  const isOther = (group: StoryGroup) => group.seller.id !== seller;
  const remaining = groups.filter(isOther);
  // The group after the removed one, or the last group.
  const next = Math.min(groups.slice(0, g).filter(isOther).length, remaining.length - 1);
  const group = remaining[next];
  if (!group) return null;
  return { to: { groups: remaining, g: next, s: group.start, n: n + 1 }, enters: 1 };
}

export function withoutStory({ groups, g, s, n }: Position, id: number): Move {
  const changedGroups = groups.map((group) => ({
    ...group,
    stories: group.stories.filter((story) => story.id !== id),
  }));
  const remaining = changedGroups.filter(({ stories }) => stories.length > 0);
  if (!remaining.length) return null;
  const count = changedGroups[g]?.stories.length ?? 0;
  if (count) return { to: { groups: remaining, g, s: Math.min(s, count - 1), n: n + 1 } };
  return { to: { groups: remaining, g: Math.min(g, remaining.length - 1), s: 0, n: n + 1 } };
}

import type { Story } from '@/core/wire/story';

import type { StoryGroup } from '../groups';

/** Where somebody is in the stories. */
export interface Position {
  groups: readonly StoryGroup[];
  /** The group, and the story in it. */
  g: number;
  s: number;
  /** Grows when a story starts anew at the same place. */
  n: number;
}

export type Direction = 1 | -1;

/** What comes next, and the side it comes from when it is another seller's; null ends the viewer. */
export type Move = { to: Position; enters?: Direction } | null;

export function storyAt({ groups, g, s }: Position): { group?: StoryGroup; story?: Story } {
  const group = groups[g];
  return { group, story: group?.stories[Math.min(s, group.stories.length - 1)] };
}

/** A tap, or the end of a story. */
export function step(at: Position, direction: Direction): Move {
  const { groups, g, s, n } = at;
  const group = groups[g];
  if (!group) return null;
  if (group.stories[s + direction]) return { to: { ...at, s: s + direction } };
  if (direction < 0 && g === 0) return { to: { ...at, s: 0, n: n + 1 } };
  return toGroup(at, direction);
}

/** From one seller to another. */
export function swipe(at: Position, direction: Direction): Move {
  if (at.g + direction < 0) return { to: { ...at, s: 0, n: at.n + 1 } };
  return toGroup(at, direction);
}

function toGroup(at: Position, direction: Direction): Move {
  const g = at.g + direction;
  const group = at.groups[g];
  if (!group) return null;
  return { to: { ...at, g, s: direction > 0 ? group.start : 0 }, enters: direction };
}

export function withoutSeller({ groups, g, n }: Position, seller: number): Move {
  const left = (all: readonly StoryGroup[]) => all.filter((group) => group.seller.id !== seller);
  const rest = left(groups);
  const next = Math.min(left(groups.slice(0, g)).length, rest.length - 1);
  const group = rest[next];
  return group ? { to: { groups: rest, g: next, s: group.start, n: n + 1 }, enters: 1 } : null;
}

export function withoutStory({ groups, g, s, n }: Position, id: number): Move {
  const without = groups.map((group) => ({
    ...group,
    stories: group.stories.filter((story) => story.id !== id),
  }));
  const rest = without.filter(({ stories }) => stories.length > 0);
  if (!rest.length) return null;
  const count = without[g]?.stories.length ?? 0;
  return {
    to: count
      ? { groups: rest, g, s: Math.min(s, count - 1), n: n + 1 }
      : { groups: rest, g: Math.min(g, rest.length - 1), s: 0, n: n + 1 },
  };
}

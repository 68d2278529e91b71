import type { Story } from '@/core/wire/story';
import { groupBy } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import { DAY } from '@/lib/durations';

type Seller = NonNullable<Story['seller']>;

/** The stories of one seller. */
export interface StoryGroup {
  key: string;
  seller: Seller;
  /** Oldest first. */
  stories: Story[];
  mine: boolean;
  /** Whether all of them were seen. */
  seen: boolean;
  /** The time when the newest story was created. */
  latest: number;
  /** The index of the first unseen story; 0 if all were seen. */
  start: number;
}

/**
 * Groups stories by seller: the user's own first, then sellers with unseen stories, then the other sellers.
 */
export function groupStories(
  stories: readonly Story[],
  isSeen: (story: Story) => boolean,
  { withExpired = false, now = Date.now() }: { withExpired?: boolean; now?: number } = {},
): StoryGroup[] {
  const isShown = ({ expires }: Story) => withExpired || (timeOf(expires) ?? Infinity) > now;
  return [...groupBy(stories.filter(isShown), (story) => keyOf(sellerOf(story)))]
    .map(([key, sellerStories]) => groupOf(key, sellerStories, isSeen))
    .sort(
      (a, b) =>
        Number(b.mine) - Number(a.mine) || Number(a.seen) - Number(b.seen) || b.latest - a.latest,
    );
}

function groupOf(
  key: string,
  sellerStories: readonly [Story, ...Story[]],
  isSeen: (story: Story) => boolean,
): StoryGroup {
  const stories = [...sellerStories].sort(
    (a, b) => creationTime(a) - creationTime(b) || a.id - b.id,
  );
  const firstUnseen = stories.findIndex((story) => !isSeen(story));
  return {
    key,
    seller: sellerOf(sellerStories[0]),
    stories,
    mine: sellerStories[0].mine,
    seen: firstUnseen < 0,
    latest: creationTime(stories.at(-1)!),
    start: Math.max(0, firstUnseen),
  };
}

const sellerOf = ({ seller, title }: Story): Seller =>
  seller ?? { id: 0, name: title, avatar: null, verified: false, business: null };

const keyOf = ({ id, name }: Seller) => (id ? `u${id}` : `n${name}`);

/** The time when a story was created. Without that, the day before it expires; without both, its id. */
function creationTime({ created_at, expires, id }: Story): number {
  const creation = timeOf(created_at);
  if (creation) return creation;
  const end = timeOf(expires);
  return end === null ? id : end - DAY;
}

/** The index of a story's group, and its index in that group. */
export function findPosition(groups: readonly StoryGroup[], id: number) {
  for (const [groupIndex, { stories }] of groups.entries()) {
    const storyIndex = stories.findIndex((story) => story.id === id);
    if (storyIndex >= 0) return { groupIndex, storyIndex };
  }
  return null;
}

/** Shortens a seller's name to fit under their picture. A very short first name keeps the second. */
export function shortName(name: string): string {
  const [first = '', second] = name.trim().split(/\s+/);
  const label = first.length <= 3 && second ? `${first} ${second}` : first;
  return label.length > 12 ? `${label.slice(0, 11)}…` : label;
}

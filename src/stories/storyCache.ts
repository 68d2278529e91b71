import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import type { Story } from '@/core/wire/story';

/**
 * The stories that were loaded last, and the id of the account that loaded them: `mine` of a story is only
 * right for that account.
 */
interface StoryCache {
  viewerId: number | undefined;
  items: readonly Story[];
}

export const storyCache = createStore<StoryCache>(() => ({ viewerId: undefined, items: [] }));

export const useLoadedStories = (viewerId: number | undefined): readonly Story[] =>
  useStore(storyCache, (cache) => (cache.viewerId === viewerId ? cache.items : NO_STORIES));

/** Removes stories from all screens at once. */
export function forgetStories(isGone: (story: Story) => boolean): void {
  storyCache.setState(({ items }) => ({ items: items.filter((story) => !isGone(story)) }));
}

const NO_STORIES: readonly Story[] = [];

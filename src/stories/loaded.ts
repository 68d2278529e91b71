import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import type { Story } from '@/core/wire/story';

/**
 * The stories that were loaded last, and the id of the account that loaded them: `mine` of a story is only
 * right for that account.
 */
interface Loaded {
  viewer: number | undefined;
  items: readonly Story[];
}

export const storyCache = createStore<Loaded>(() => ({ viewer: undefined, items: [] }));

export const useLoadedStories = (viewer: number | undefined): readonly Story[] =>
  useStore(storyCache, (now) => (now.viewer === viewer ? now.items : NONE));

/** Removes stories from all screens at once. */
export function forgetStories(gone: (story: Story) => boolean): void {
  storyCache.setState(({ items }) => ({ items: items.filter((story) => !gone(story)) }));
}

const NONE: readonly Story[] = [];

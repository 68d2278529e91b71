import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import type { Story } from '@/core/wire/story';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.stories.seen';
/** A value in the secure store can't hold more ids. */
const MAX_SEEN = 200;
const WRITE_AFTER = 400;

/** The ids of the stories that were seen on this phone, oldest first. */
const seen = createStore<readonly number[]>(() => []);

let writing: ReturnType<typeof setTimeout> | undefined;
let stored: Promise<void> | undefined;

export function markStorySeen(id: number): void {
  const now = seen.getState();
  if (!id || now.includes(id)) return;
  seen.setState([...now, id].slice(-MAX_SEEN), true);
  // Waits, so that watching many stories quickly writes only once.
  clearTimeout(writing);
  writing = setTimeout(() => void write(), WRITE_AFTER);
}

export async function forgetSeenStories(): Promise<void> {
  await readStored();
  clearTimeout(writing);
  seen.setState([], true);
  await secureStore.delete(KEY);
}

/** Returns a function that tells whether a story was seen. */
export function useStorySeen(): (story: Story) => boolean {
  const ids = useStore(seen);
  useEffect(() => void readStored(), []);
  return ({ id, seen: known }) => known === true || ids.includes(id);
}

/** Reads the stored ids once, and puts them before the ids that have been added since the start. */
const readStored = () => (stored ??= merge());

async function merge(): Promise<void> {
  try {
    const before: unknown = JSON.parse((await secureStore.get(KEY)) ?? '[]');
    if (!Array.isArray(before)) return;
    const ids = new Set<number>([...before.filter(Number.isInteger), ...seen.getState()]);
    seen.setState([...ids].slice(-MAX_SEEN), true);
  } catch {
    // Ignored: all stories look unseen again, and nothing else is lost.
  }
}

async function write(): Promise<void> {
  await readStored();
  await secureStore.set(KEY, JSON.stringify(seen.getState())).catch(() => undefined);
}

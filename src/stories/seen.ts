import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import type { Story } from '@/core/wire/story';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.stories.seen';
/** A value in the secure store can't hold more ids. */
const MAX_SEEN = 200;
const WRITE_DELAY_MS = 400;

/** The ids of the stories that were seen on this phone, oldest first. */
const seenIds = createStore<readonly number[]>(() => []);

let writeTimer: ReturnType<typeof setTimeout> | undefined;
let reading: Promise<void> | undefined;

export function markStorySeen(id: number): void {
  const ids = seenIds.getState();
  if (!id || ids.includes(id)) return;
  seenIds.setState([...ids, id].slice(-MAX_SEEN), true);
  // Waits, so that watching many stories quickly writes only once.
  clearTimeout(writeTimer);
  writeTimer = setTimeout(() => void write(), WRITE_DELAY_MS);
}

export async function forgetSeenStories(): Promise<void> {
  await readStored();
  clearTimeout(writeTimer);
  seenIds.setState([], true);
  await secureStore.delete(KEY);
}

/** Returns a function that tells whether a story was seen. */
export function useStorySeen(): (story: Story) => boolean {
  const ids = useStore(seenIds);
  useEffect(() => void readStored(), []);
  return ({ id, seen: wasSeen }) => wasSeen === true || ids.includes(id);
}

/** Reads the stored ids once, and puts them before the ids that have been added since the start. */
const readStored = () => (reading ??= merge());

async function merge(): Promise<void> {
  try {
    const storedIds: unknown = JSON.parse((await secureStore.get(KEY)) ?? '[]');
    if (!Array.isArray(storedIds)) return;
    const ids = new Set<number>([...storedIds.filter(Number.isInteger), ...seenIds.getState()]);
    seenIds.setState([...ids].slice(-MAX_SEEN), true);
  } catch {
    // Ignored: all stories look unseen again, and nothing else is lost.
  }
}

async function write(): Promise<void> {
  await readStored();
  await secureStore.set(KEY, JSON.stringify(seenIds.getState())).catch(() => undefined);
}

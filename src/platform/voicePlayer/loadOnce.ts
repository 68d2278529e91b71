import { clearAllPreloadedSources, clearPreloadedSource, preload } from 'expo-audio';

import type { ForgetVoices, Voice } from './types';

/** A minute takes a third of a megabyte. */
const MOST = 40;

/** What is in the app's memory or on its way there, by address, the oldest first. */
const loads = new Map<string, Promise<void>>();

/**
 * Loads a recording for as long as the app runs: who comes back to a conversation doesn't pay for it again.
 * Settles also when that fails. The player then loads it by itself, and tries harder.
 */
export async function loadOnce(source: Voice): Promise<void> {
  const { uri } = source;
  if (!uri.startsWith('http')) return;
  if (!loads.has(uri)) loads.set(uri, load(source));
  const [oldest = uri] = loads.keys();
  if (loads.size > MOST) {
    loads.delete(oldest);
    void clearPreloadedSource(oldest);
  }
  await loads.get(uri);
}

async function load(source: Voice): Promise<void> {
  const { uri } = source;
  try {
    await preload(source);
    // Its owner has signed out meanwhile.
    if (!loads.has(uri)) await clearPreloadedSource(uri);
  } catch {
    loads.delete(uri);
  }
}

export const forgetVoices: ForgetVoices = async () => {
  loads.clear();
  await clearAllPreloadedSources();
};

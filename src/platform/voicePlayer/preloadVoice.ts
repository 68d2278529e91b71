import { clearAllPreloadedSources, clearPreloadedSource, preload } from 'expo-audio';

import type { ForgetVoices, Voice } from './types';

/** A minute takes about 0.3 MB of memory. */
const MAX_RECORDINGS = 40;

/** The recordings that are loaded or loading, by address, the oldest first. */
const loads = new Map<string, Promise<void>>();

/**
 * Loads a recording into memory, so that reopening its conversation doesn't download it again. Also
 * resolves if loading fails: the player then loads the recording itself.
 */
export async function preloadVoice(source: Voice): Promise<void> {
  const { uri } = source;
  if (!uri.startsWith('http')) return;
  if (!loads.has(uri)) loads.set(uri, load(source));
  if (loads.size > MAX_RECORDINGS) {
    const [oldest = uri] = loads.keys();
    loads.delete(oldest);
    void clearPreloadedSource(oldest);
  }
  await loads.get(uri);
}

async function load(source: Voice): Promise<void> {
  const { uri } = source;
  try {
    await preload(source);
    // Removed from `loads` meanwhile, as at sign-out.
    if (!loads.has(uri)) await clearPreloadedSource(uri);
  } catch {
    loads.delete(uri);
  }
}

export const forgetVoices: ForgetVoices = async () => {
  loads.clear();
  await clearAllPreloadedSources();
};

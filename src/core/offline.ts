import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/** Set while the screen shows cached data, because the server can't be reached. */
interface OfflineSnapshot {
  /** Milliseconds since the epoch. */
  savedAt: number;
}

const store = createStore<OfflineSnapshot | null>(() => null);

let fallbacks = 0;

/** How many requests the cache has answered since the app opened. */
export const offlineFallbacks = () => fallbacks;

export function setOffline(savedAt?: number): void {
  if (savedAt !== undefined) fallbacks++;
  if (store.getState()?.savedAt === savedAt) return;
  store.setState(savedAt === undefined ? null : { savedAt }, true);
}

export const offlineSnapshot = store.getState;

export const useOffline = () => useStore(store);

export function watchOffline(listener: () => void): () => void {
  return store.subscribe(() => listener());
}

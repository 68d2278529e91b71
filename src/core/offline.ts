import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/** The state while the app shows cached data, because it can't reach the server. */
interface OfflineSnapshot {
  /** Milliseconds since the epoch. */
  savedAt: number;
}

const store = createStore<OfflineSnapshot | null>(() => null);

let fallbackCount = 0;

/** The number of requests since the app opened that were answered from the cache. */
export const offlineFallbackCount = () => fallbackCount;

/** Records that the app shows data that was cached at this time; without a time, that the server answers. */
export function setOffline(savedAt?: number): void {
  if (savedAt !== undefined) fallbackCount++;
  if (store.getState()?.savedAt === savedAt) return;
  store.setState(savedAt === undefined ? null : { savedAt }, true);
}

export const offlineSnapshot = store.getState;

export const useOfflineSnapshot = () => useStore(store);

export function watchOffline(listener: () => void): () => void {
  return store.subscribe(() => listener());
}

import { useEffect } from 'react';
import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.recent-searches';
// Some phones' key stores accept only short values.
const MAX_SEARCHES = 10;
const MAX_LENGTH = 60;

// If the phone can't store the searches, they still show until the app closes.
const storedSearches = storedJson<string[]>({
  where: {
    read: () => secureStore.get(KEY),
    write: (text) =>
      (text === '[]' ? secureStore.delete(KEY) : secureStore.set(KEY, text, KEYCHAIN)).catch(
        () => undefined,
      ),
  },
  clean: (raw) =>
    Array.isArray(raw) ? raw.filter((text) => typeof text === 'string').slice(0, MAX_SEARCHES) : [],
  fallback: [],
});

/** The searches typed on this device, newest first. */
export function useRecentSearches(): string[] {
  useEffect(() => void storedSearches.load(), []);
  return useStore(storedSearches.store);
}

export function rememberSearch(typedText: string): void {
  const text = typedText.replace(/\s+/g, ' ').trim().slice(0, MAX_LENGTH);
  if (text.length < 2) return;
  storedSearches
    .update((searches) => [text, ...searches.filter((older) => older !== text)])
    .catch(() => undefined);
}

export async function clearRecentSearches(): Promise<void> {
  await storedSearches.replace(() => []);
}

import { useEffect } from 'react';
import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.recent-searches';
// Small enough for the stores of all phones.
const MAX_SEARCHES = 10;
const MAX_LENGTH = 60;

// A device that can't keep them still shows them until the app ends.
const recent = storedJson<string[]>({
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

/** What somebody searched for on this device, newest first. */
export function useRecentSearches(): string[] {
  useEffect(() => void recent.load(), []);
  return useStore(recent.store);
}

export function rememberSearch(typed: string): void {
  const text = typed.replace(/\s+/g, ' ').trim().slice(0, MAX_LENGTH);
  if (text.length < 2) return;
  recent.update((now) => [text, ...now.filter((older) => older !== text)]).catch(() => undefined);
}

export async function clearRecentSearches(): Promise<void> {
  await recent.replace(() => []);
}

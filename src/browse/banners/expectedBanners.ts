import { useEffect } from 'react';
import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { isRecord } from '@/lib/collections';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.banner-places';

/** Whether each page had banners last time. If so, it reserves space while new ones load. */
const places = storedJson<Record<string, boolean>>({
  where: {
    read: () => secureStore.get(KEY),
    write: (text) => secureStore.set(KEY, text, KEYCHAIN).catch(() => undefined),
  },
  clean: (raw) =>
    isRecord(raw)
      ? Object.fromEntries(Object.entries(raw).map(([page, had]) => [page, had === true]))
      : {},
  fallback: {},
});

/** An unknown page is expected to have banners. */
const expectsBanners = (known: Record<string, boolean>, page: string) => known[page] ?? true;

export function useBannersExpected(page: string): boolean {
  useEffect(() => void places.load(), []);
  return useStore(places.store, (known) => expectsBanners(known, page));
}

/** Remembers whether a page has banners, and returns whether it was expected to have some. */
export async function rememberBanners(page: string, has: boolean): Promise<boolean> {
  const known = await places.load();
  if (known[page] !== has) {
    places.update((now) => ({ ...now, [page]: has })).catch(() => undefined);
  }
  return expectsBanners(known, page);
}

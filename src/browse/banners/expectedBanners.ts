/*
 * Remembers for each page whether its last load brought banners, in memory and in the secure
 * store. The hook tells a component whether to reserve space, the async function gives the same
 * answer after loading, and rememberBanners records a new result. A caller that needs the old
 * expectation has to ask before it records.
 */
import { useEffect } from 'react';
import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { isRecord } from '@/lib/collections';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

/**
 * place.ts stores the same shape under this key, so a change of format concerns both.
 */
const KEY = 'tavrio.banner-places';

/** Whether each page had banners last time. If so, it reserves space while new ones load. */
const bannerPages = storedJson<Record<string, boolean>>({
  where: {
    read: () => secureStore.get(KEY),
    write: (text) => secureStore.set(KEY, text, KEYCHAIN).catch(() => undefined),
  },
  clean: (raw) =>
    isRecord(raw)
      ? Object.fromEntries(Object.entries(raw).map(([page, value]) => [page, value === true]))
      : {},
  fallback: {},
});

/** An unknown page is expected to have banners. */
const expectsBanners = (pages: Record<string, boolean>, pageKey: string) => pages[pageKey] ?? true;

export function useBannersExpected(pageKey: string): boolean {
  useEffect(() => void bannerPages.load(), []);
  return useStore(bannerPages.store, (pages) => expectsBanners(pages, pageKey));
}

export async function areBannersExpected(pageKey: string): Promise<boolean> {
  return expectsBanners(await bannerPages.load(), pageKey);
}

export function rememberBanners(pageKey: string, hasBanners: boolean): void {
  // Skips needless writes. An unknown page is undefined, which equals neither true nor false, so
  // its first result is stored.
  if (bannerPages.store.getState()[pageKey] === hasBanners) return;
  bannerPages.update((pages) => ({ ...pages, [pageKey]: hasBanners })).catch(() => undefined);
}

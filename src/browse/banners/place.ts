import { useEffect } from 'react';
import { useStore } from 'zustand';

import { KEYCHAIN } from '@/core/build';
import { isRecord } from '@/lib/collections';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.banner-places';

/** Which pages had banners last time: their place is kept while new ones are on their way. */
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

/** Until it is known otherwise, a page has some. */
const had = (known: Record<string, boolean>, page: string) => known[page] ?? true;

export function useBannersExpected(page: string): boolean {
  useEffect(() => void places.load(), []);
  return useStore(places.store, (known) => had(known, page));
}

/** Says what to expect from now on, and hears what was expected until now. */
export async function expectBanners(page: string, has: boolean): Promise<boolean> {
  const known = await places.load();
  if (known[page] !== has) {
    places.update((now) => ({ ...now, [page]: has })).catch(() => undefined);
  }
  return had(known, page);
}

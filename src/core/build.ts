import { httpsUrl } from '@/lib/httpsUrl';
import { buildConstants } from '@/platform/build';
import { secureStore } from '@/platform/secureStore';
import type { SecureStoreOptions } from '@/platform/secureStore/types';

export const IS_PRODUCTION = true;

export const PRODUCTION_ORIGIN = buildConstants.origin;

/** The address of the map's tiles, without "/zoom/x/y.png". */
export const TILE_SERVER = buildConstants.tiles;

/** The first path segments, such as "/studio", of screens that aren't open to the public yet. */
export const PREVIEW_ONLY_ROUTES: ReadonlySet<string> = new Set(buildConstants.closedRoutes);

export const SITE = {
  home: PRODUCTION_ORIGIN,
  privacy: `${PRODUCTION_ORIGIN}/privacy`,
  terms: `${PRODUCTION_ORIGIN}/terms`,
  deleteAccount: `${PRODUCTION_ORIGIN}/delete-account`,
};

/** Lets background work read the stored item while the phone is locked. */
export const KEYCHAIN: SecureStoreOptions =
  typeof secureStore.afterFirstUnlock === 'number'
    ? { keychainAccessible: secureStore.afterFirstUnlock }
    : {};

/** Sends no cookies on Android, which would keep them after the sign-out. The token identifies the user. */
export const CREDENTIALS: RequestInit =
  process.env.EXPO_OS === 'android' ? { credentials: 'omit' } : {};

/** Returns the origin of an https address without a path, query or login; null for any other address. */
export function httpsOrigin(address: string): string | null {
  const url = httpsUrl(address);
  return url && !url.search && !url.hash && url.pathname === '/' ? url.origin : null;
}

export function bundledOrigin(): string {
  return httpsOrigin(PRODUCTION_ORIGIN) ?? PRODUCTION_ORIGIN;
}

export function isClosedPreviewRoute(path: string): boolean {
  const [first = ''] = path
    .replace(/[?#].*$/s, '')
    .split('/')
    .filter(Boolean);
  return PREVIEW_ONLY_ROUTES.has(`/${first}`);
}

import { isRecord } from '@/lib/collections';
import type { Reader } from '@/lib/read';
import { serial } from '@/lib/serial';
import { files } from '@/platform/files';
import { secureStore } from '@/platform/secureStore';

import { readCatalogMeta, type CatalogMeta } from './wire/meta';
import { readUser, type SessionUser } from './wire/user';

// The last known user and categories, which the app shows until the server has answered. No function here
// throws: unreadable data counts as missing.

const USER_KEY = 'tavrio.session.user';
const META_FILE = `${files.documents}tavrio-session-meta.json`;

const queue = serial();

export const loadCachedUser = (origin: string): Promise<SessionUser | null> =>
  loadCopy(origin, () => secureStore.get(USER_KEY), 'user', readUser);

export const loadCachedMeta = (origin: string): Promise<CatalogMeta | null> =>
  loadCopy(origin, () => files.readText(META_FILE), 'meta', readCatalogMeta);

/** Stores the user, or removes the stored one if `user` is null. */
export function saveCachedUser(origin: string, user: SessionUser | null): Promise<void> {
  const forget = () => secureStore.delete(USER_KEY);
  if (!user) return runQuietly(forget);
  // The previous user must not stay stored if the write fails.
  return runQuietly(() =>
    secureStore.set(USER_KEY, JSON.stringify({ origin, user })).catch(forget),
  );
}

export function saveCachedMeta(origin: string, meta: CatalogMeta): Promise<void> {
  return runQuietly(() =>
    files.writeText(META_FILE, JSON.stringify({ origin, savedAt: Date.now(), meta })),
  );
}

export async function clearSessionCache(): Promise<void> {
  await saveCachedUser('', null);
  await runQuietly(() => files.remove(META_FILE));
}

async function loadCopy<T>(
  origin: string,
  load: () => Promise<string | null>,
  field: string,
  read: Reader<T>,
): Promise<T | null> {
  try {
    const copy: unknown = JSON.parse((await load()) ?? 'null');
    return isRecord(copy) && copy.origin === origin ? read(copy[field]) : null;
  } catch {
    return null;
  }
}

const runQuietly = (operation: () => Promise<void>) => queue(operation).catch(() => undefined);

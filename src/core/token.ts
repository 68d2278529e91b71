import { serial } from '@/lib/serial';
import { withRetries } from '@/lib/withRetries';
import { secureStore } from '@/platform/secureStore';

import { clearBrowseCache } from './browseCache';
import { KEYCHAIN } from './build';
import { forgetNews } from './listingNews';

// The sign-in token: in memory, with a copy in the secure store.

const TOKEN_KEY = 'zelqa.market.token';
const tokenQueue = serial();

let token: string | null = null;

/** False until `token` has been read from the store, or set by a sign-in or sign-out. */
let tokenKnown = false;

export const currentToken = () => token;

/** Returns a function that throws if the account has changed since. Requests check this themselves. */
export function accountCheck(): () => void {
  const tokenBefore = token;
  return () => {
    if (token !== tokenBefore) throw new Error(ACCOUNT_CHANGED);
  };
}

/** A `serial` queue whose waiting operations fail at a sign-out, so that they don't run for the next user. */
export function serialForUser(): ReturnType<typeof serial> {
  const queue = serial();
  return (operation) => {
    const assertCurrent = accountCheck();
    return queue(() => {
      assertCurrent();
      return operation();
    });
  };
}

export const ACCOUNT_CHANGED = 'تغير الحساب أو الإعلان؛ أعد فتحه.';

/** Whether an error only says that the account has changed. There is nobody left to show it to. */
export const isAccountChange = (failure: unknown) =>
  failure instanceof Error && failure.message === ACCOUNT_CHANGED;

export const authorization = (bearer: string) => ({ Authorization: `Bearer ${bearer}` });

export function loadToken(): Promise<string | null> {
  return tokenQueue(async () => {
    if (tokenKnown) return token;
    const storedToken = await withRetries(() => secureStore.get(TOKEN_KEY));
    // A sign-in or sign-out during the read is newer than the stored token.
    if (!tokenKnown) {
      token = storedToken || null;
      tokenKnown = true;
    }
    return token;
  });
}

/** Sets the token for all following requests at once. Resolves when it is stored. */
export function saveToken(newToken: string | null): Promise<void> {
  const value = newToken || null;
  const hasChanged = value !== token;
  // A failure can be ignored, since the app no longer reads a cache that it couldn't clear.
  const cacheClearing =
    hasChanged || value === null ? clearBrowseCache().catch(() => undefined) : undefined;
  if (hasChanged) forgetNews();
  token = value;
  tokenKnown = true;
  return tokenQueue(async () => {
    await cacheClearing;
    await storeToken(value);
  });
}

/** Removes only the stored copy: the last requests of a sign-out still need the token in memory. */
export const forgetStoredToken = () => tokenQueue(() => storeToken(null));

/** Stores or removes the token. Even if this fails, the previous account's token must not stay stored. */
async function storeToken(value: string | null): Promise<void> {
  if (value === null) {
    await secureStore.delete(TOKEN_KEY).catch(() => secureStore.set(TOKEN_KEY, '', KEYCHAIN));
    return;
  }
  try {
    await secureStore.set(TOKEN_KEY, value, KEYCHAIN);
  } catch (failure) {
    await secureStore.delete(TOKEN_KEY).catch(() => undefined);
    throw failure;
  }
}

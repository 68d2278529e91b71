import { patiently } from '@/lib/patiently';
import { serial } from '@/lib/serial';
import { secureStore } from '@/platform/secureStore';

import { clearBrowseCache } from './browseCache';
import { KEYCHAIN } from './build';
import { forgetNews } from './listingNews';

// The sign-in token: in memory, with a copy in the secure store.

const TOKEN_KEY = 'zelqa.market.token';
const tokenStore = serial();

let token: string | null = null;

/** False until `token` has been read from the store, or set by a sign-in or sign-out. */
let tokenKnown = false;

export const currentToken = () => token;

/**
 * For work that does more than ask the server. What it gives throws once whoever is signed in now no
 * longer is.
 */
export function sameSignIn(): () => void {
  const began = token;
  return () => {
    if (token !== began) throw new Error(CHANGED);
  };
}

/** `serial` for what an account does: what still waits at its sign-out isn't done in the next one's name. */
export function serialForUser(): ReturnType<typeof serial> {
  const queue = serial();
  return (operation) => {
    const assertCurrent = sameSignIn();
    return queue(() => {
      assertCurrent();
      return operation();
    });
  };
}

export const CHANGED = 'تغير الحساب أو الإعلان؛ أعد فتحه.';

/** Whoever would be told of it has signed out. */
export const concernsNobody = (failure: unknown) =>
  failure instanceof Error && failure.message === CHANGED;

export const authorization = (bearer: string) => ({ Authorization: `Bearer ${bearer}` });

export function loadToken(): Promise<string | null> {
  return tokenStore(async () => {
    if (tokenKnown) return token;
    const stored = await patiently(() => secureStore.get(TOKEN_KEY));
    // Whoever signed in or out during the read knows better.
    if (!tokenKnown) {
      token = stored || null;
      tokenKnown = true;
    }
    return token;
  });
}

/** In force at once, for all calls that start from now on; settles when the device has kept it. */
export function saveToken(next: string | null): Promise<void> {
  const value = next || null;
  // A cache that can't be cleared isn't read any more: no reason to refuse a change of account.
  const cleared =
    value === null || value !== token ? clearBrowseCache().catch(() => undefined) : undefined;
  if (value !== token) forgetNews();
  token = value;
  tokenKnown = true;
  return tokenStore(async () => {
    await cleared;
    await keepToken(value);
  });
}

/** Whoever closes the app from now on stays signed out, and the token still serves to say goodbye. */
export const forgetStoredToken = () => tokenStore(() => keepToken(null));

/** Whatever fails, the token of the account before must not stay on the device. */
async function keepToken(value: string | null): Promise<void> {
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
